import {Component, type ReactNode} from 'react';

/**
 * Background work that lives with the navigation tree: it begins when the component is mounted and
 * ends when it is unmounted. It draws nothing, and never again.
 */
export class Service extends Component {
  shouldComponentUpdate() {
    return false;
  }

  render(): ReactNode {
    return null;
  }
}
