import {AppRegistry, Text, View} from 'react-native';
import {createElement} from 'react';
AppRegistry.registerComponent('Orvel', () => () => createElement(View, null, createElement(Text, null, 'hi')));
AppRegistry.runApplication('Orvel', {rootTag: document.getElementById('root')});
