import {View} from 'react-native';
import {LabelText, LinkButton} from '@/components/texts';
import {bottomInset, createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {strings} from '@/resources/strings';
import {InviteButton} from '../friends/InviteButton';
import {Prizes} from '../kit/Prizes';
import {WinnersCountdown} from '../kit/WinnersCountdown';

type NoFriendsContentProps = {drawEnd: Date; onInvitePress: () => void; onRulesPress: () => void};

/** What can be won, and how to get in. */
export const NoFriendsContent = ({drawEnd, onInvitePress, onRulesPress}: NoFriendsContentProps) => (
  <View style={styles.content}>
    <WinnersCountdown endTime={drawEnd} />
    <Prizes />
    <View style={styles.box}>
      <LabelText text={strings['daily-drop-instructions-title']} style={styles.title} />
      <LabelText text={strings['daily-drop-instructions-subtitle']} style={styles.subtitle} />
      <InviteButton onPress={onInvitePress} />
    </View>
    <LinkButton
      title={strings['official-rules-for-daily-draws']}
      style={styles.rules}
      onPress={onRulesPress}
    />
  </View>
);

const styles = createStyles({
  content: {gap: scaleSizeByHeight(24), paddingBottom: scaleSize(24) + bottomInset},
  box: {padding: scaleSize(24), borderRadius: scaleSize(24), backgroundColor: '$white'},
  title: {
    fontSize: scaleSize(20),
    lineHeight: scaleSize(28),
    fontWeight: '600',
    textAlign: 'center',
  },
  subtitle: {marginTop: scaleSize(8), marginBottom: scaleSize(16), textAlign: 'center'},
  rules: {alignSelf: 'center'},
});
