// Twenty rows of the likes' form and nothing else: what the likes tab is measured against.
import {useState} from 'react';
import {AppRegistry, Image, Pressable, ScrollView, StyleSheet, Text, View} from 'react-native';

const PICTURE = {uri: 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw=='};

const times = (count: number) => Array.from({length: count}, (_, index) => index);

const Row = ({index}: {index: number}) => (
  <View testID={`like-card-${index}`}>
    <ScrollView horizontal>
      {times(3).map(photo => (
        <Pressable key={photo}>
          <Image source={PICTURE} style={styles.card} />
        </Pressable>
      ))}
      <Pressable style={styles.card}>
        <Text>Man · Monogamy · 6′1″</Text>
        {times(4).map(interest => (
          <View key={interest}>
            <Text>Interest {interest}</Text>
          </View>
        ))}
      </Pressable>
    </ScrollView>
    <View style={styles.line}>
      <Pressable style={styles.name}>
        <Text>Member {index}</Text>
        <Text>29 · Straight · Single · 1 mi away</Text>
      </Pressable>
      {times(3).map(button => (
        <Pressable key={button}>
          <Image source={PICTURE} style={styles.button} />
        </Pressable>
      ))}
    </View>
  </View>
);

const BareList = () => {
  const [isOpen, setOpen] = useState(false);
  return isOpen ? (
    <ScrollView>
      {times(20).map(index => (
        <Row key={index} index={index} />
      ))}
    </ScrollView>
  ) : (
    <Pressable testID="likes-screen-tab" onPress={() => setOpen(true)}>
      <Text>Likes</Text>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  card: {width: 150, height: 210, marginRight: 11, borderRadius: 18, backgroundColor: '#F2DAF5'},
  line: {flexDirection: 'row', gap: 7, padding: 20},
  name: {flex: 1},
  button: {width: 60, height: 60, borderRadius: 30, boxShadow: '0 0 4px rgba(0, 0, 0, 0.2)'},
});

AppRegistry.registerComponent('BareList', () => BareList);
AppRegistry.runApplication('BareList', {rootTag: document.getElementById('root')});
