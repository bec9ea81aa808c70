// The same frame with nothing in it: what Orvel's start is measured against.
import {AppRegistry, Text, View} from 'react-native';

const Bare = () => (
  <View>
    <Text>Bare</Text>
  </View>
);

AppRegistry.registerComponent('Bare', () => Bare);
AppRegistry.runApplication('Bare', {rootTag: document.getElementById('root')});
