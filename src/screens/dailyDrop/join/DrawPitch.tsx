import {View} from 'react-native';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSizeByHeight} from '@/core/theme';
import {strings} from '@/resources/strings';

/** What the daily draw gives away, for those who are not in it yet. */
export const DrawPitch = () => (
  <View>
    <TitleText text={strings['invite-friends-title-1']} style={styles.title} />
    <TitleText text={strings['invite-friends-title-2']} style={[styles.title, styles.amount]} />
    <TitleText text={strings['invite-friends-title-3']} style={styles.title} />
    <LabelText text={strings['invite-friends-subtitle']} style={styles.subtitle} />
  </View>
);

const styles = createStyles({
  title: {textAlign: 'center', fontSize: scaleSizeByHeight(32), lineHeight: scaleSizeByHeight(42)},
  amount: {fontSize: scaleSizeByHeight(50), lineHeight: scaleSizeByHeight(64)},
  subtitle: {marginTop: scaleSizeByHeight(12), textAlign: 'center'},
});
