import type {ComponentType} from 'react';
import {AppRegistry} from 'react-native';

/** The platform mounts the component by this name. */
export const registerRoot = (Root: ComponentType) => {
  AppRegistry.registerComponent('Orvel', () => Root);
};
