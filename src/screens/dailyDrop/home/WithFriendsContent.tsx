import {View} from 'react-native';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {strings} from '@/resources/strings';
import {InvitedFriendCard} from '../friends/InvitedFriendCard';
import {RULES_BAR_HEIGHT} from '../rules/RulesBar';
import {TimerWithWrapper} from './TimerWithWrapper';

type WithFriendsContentProps = {
  friends: {userId: string; isVerifiedByModerator?: boolean}[];
  drawEnd: Date;
  onDrawEnd: () => void;
  onVerifiedPress: () => void;
};

/** The countdown, the member's chances, and the friends who make them. */
export const WithFriendsContent = (props: WithFriendsContentProps) => {
  const {friends, drawEnd, onDrawEnd, onVerifiedPress} = props;
  const chances = `${friends.filter(friend => friend.isVerifiedByModerator).length}x`;
  return (
    <View style={styles.content}>
      <TimerWithWrapper endTime={drawEnd} onTimerFinished={onDrawEnd} />
      <LabelText text={strings['daily-drop-subtitle']} style={styles.subtitle} />
      <View style={styles.chances}>
        <LabelText text={strings['daily-drop-chances-title']} style={styles.strong} />
        <View style={[styles.bubble, chances.length > 2 ? styles.large : styles.small]}>
          <LabelText text={chances} style={styles.strong} />
        </View>
      </View>
      {friends.map(({userId, isVerifiedByModerator = false}) => (
        <InvitedFriendCard
          key={userId}
          userId={userId}
          isVerifiedByModerator={isVerifiedByModerator}
          onVerifiedPress={onVerifiedPress}
        />
      ))}
    </View>
  );
};

const circle = (size: number) => ({width: scaleSize(size), height: scaleSize(size)});

const styles = createStyles({
  content: {paddingBottom: RULES_BAR_HEIGHT + scaleSize(8)},
  subtitle: {marginTop: scaleSize(20), textAlign: 'center'},
  chances: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(10),
    marginVertical: scaleSize(16),
  },
  strong: {fontSize: scaleSize(20), lineHeight: scaleSize(30), fontWeight: '600'},
  bubble: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(100),
    backgroundColor: '$yellowJonquil',
  },
  small: circle(46),
  large: circle(62),
});
