import type {ComponentType} from 'react';
import {AppRegistry} from 'react-native';

export const registerRoot = (Root: ComponentType) => {
  AppRegistry.registerComponent('Orvel', () => Root);
  AppRegistry.runApplication('Orvel', {rootTag: document.getElementById('root')});
};
