import {View} from 'react-native';
import {ActivityIndicator} from '@/components/indicators';
import {closeScreen} from '@/components/modals/closeScreen';
import {createStyles, scaleSizeByHeight} from '@/core/theme';
import {useNavigation} from '@/hooks/navigation';
import {EditorScreen} from './EditorScreen';

/** For a screen whose header comes from its stack. */
export const ValuesOnItsWay = () => (
  <View style={styles.screen}>
    <ActivityIndicator size="large" />
  </View>
);

/** An editor until what it edits has come. */
export const EditorOnItsWay = ({isCard}: {isCard?: boolean}) => {
  const navigation = useNavigation();
  return (
    <EditorScreen isCard={isCard} onBack={() => closeScreen(navigation)}>
      <ValuesOnItsWay />
    </EditorScreen>
  );
};

const styles = createStyles({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: scaleSizeByHeight(131),
    backgroundColor: '$white',
  },
});
