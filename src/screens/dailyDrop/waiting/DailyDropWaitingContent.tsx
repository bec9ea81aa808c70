/*
 * Shows a member who waits for the draw one of two boxes, chosen by `status.hasLike`: in the game
 * they are led to invite friends, out of it to send likes. The same flag picks the set of
 * analytics events, so the box and the reports agree. The time from `useDrawEnd` feeds the
 * countdown, and its finish is passed to the caller through `onTimerFinished`; nothing here moves
 * on to another phase by itself.
 */
import {useEffect} from 'react';
import {Image, ScrollView, View} from 'react-native';
import {Button} from '@/components/buttons';
import {LabelText, LinkButton, TitleText} from '@/components/texts';
import {bottomInset, createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useInvitedStudents} from '@/hooks/benefits';
import {useNavigation} from '@/hooks/navigation';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {useSelector} from '@/hooks/useSelector';
import {goToFeed} from '@/navigation/goToFeed';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';
import {InviteButton} from '../friends/InviteButton';
import {Pill} from '../game/Pill';
import {RulesLink} from '../game/RulesLink';
import {DailyDropScreenHeader} from '../kit/DailyDropScreenHeader';
import {useDrawEnd} from '../kit/phaseEnds';
import {WinnersCountdown} from '../kit/WinnersCountdown';
import {useAnalytics} from './useAnalytics';
import {wholePercent} from './wholePercent';

/** The countdown to the draw, and what the member can do for their chances meanwhile. */
export const DailyDropWaitingContent = ({onTimerFinished}: {onTimerFinished: () => void}) => {
  const navigation = useNavigation();
  const drawEnd = useDrawEnd();
  const status = useSelector(context.benefits.selectors, 'dailyDropStatus');
  // A status without `hasLike` counts as out of the game.
  const isInGame = Boolean(status.hasLike);
  // Friends who are not yet verified are left out. With three invited and two verified the text
  // says `2x`; with none verified it says `0x`, and the pill with the percentage is not drawn.
  const friends = useInvitedStudents().filter(friend => friend.isVerifiedByModerator).length;

  // The set of events is chosen anew on each render, so a press reports under the state that the
  // member sees.
  const analytics = useAnalytics(isInGame);
  // The effect below calls this wrapper instead of the tracker, which is a new function on each
  // render. As a dependency the tracker itself would send the event again and again.
  const trackShowPage = useEffectEvent(analytics.trackShowPage);
  // Runs on mount and again when `isInGame` flips, because the other box is a page of its own for
  // analytics.
  useEffect(() => trackShowPage(), [isInGame]);

  const showFriends = () => {
    navigation.navigate('DailyDropInvitedFriends', {});
    analytics.trackShowInvitedFriends();
  };
  const sendLikes = () => {
    goToFeed();
    analytics.trackSendLikes();
  };

  return (
    <>
      <DailyDropScreenHeader onClose={analytics.trackClose} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <Image source={images.dailyDropFlyingDollars()} style={styles.dollars} />
        <TitleText text={strings['daily-drop-title']} style={styles.title} />
        <WinnersCountdown endTime={drawEnd} onTimerFinished={onTimerFinished} />
        {isInGame ? (
          <View style={[styles.box, styles.inGame]}>
            {friends > 0 && typeof status.invitedFriendsPercent === 'number' && (
              <Pill
                text={strings.formatString(
                  strings['daily-drop-add-friends'],
                  wholePercent(status.invitedFriendsPercent),
                )}
              />
            )}
            <LabelText
              text={strings.formatString(strings['daily-drop-chances-subtitle'], `${friends}x`)}
              style={styles.centred}
            />
            <InviteButton
              title={strings['invite-friends-invite-button-more']}
              onPress={analytics.trackInviteFriends}
            />
            <LinkButton
              title={strings['daily-drop-invited-friends']}
              style={styles.friends}
              onPress={showFriends}
            />
          </View>
        ) : (
          <View style={styles.box}>
            <Pill isWarning text={strings['daily-drop-not-in-game']} />
            <LabelText text={strings['daily-drop-send-likes-subtitle']} style={styles.centred} />
            <Button title={strings['daily-drop-send-likes-button']} onPress={sendLikes} />
          </View>
        )}
        <RulesLink onOpened={analytics.trackOpenRules} />
      </ScrollView>
    </>
  );
};

/**
 * Vertical measures follow the height of the screen, so that the picture, the countdown and the
 * box shrink together on a short one. Side paddings and corners use `scaleSize`.
 */
const height = scaleSizeByHeight;

/**
 * `inGame` stands after `box` in the style array, and so replaces its white background while the
 * rest of the box stays.
 */
const styles = createStyles({
  content: {paddingHorizontal: scaleSize(20), paddingBottom: scaleSize(24) + bottomInset},
  dollars: {alignSelf: 'center', width: height(240), height: height(130)},
  title: {marginVertical: height(12), textAlign: 'center'},
  box: {
    gap: height(16),
    marginTop: height(20),
    padding: scaleSize(20),
    borderRadius: scaleSize(24),
    backgroundColor: '$white',
  },
  inGame: {backgroundColor: '$perfume'},
  centred: {textAlign: 'center'},
  friends: {alignSelf: 'center'},
});
