/*
 * Lists invited students in two groups, split by the moderator's flag, above a bar with the rules
 * link and a button for inviting more. Both groups are drawn by the same helper, and the counted
 * subtitle speaks of the verified ones alone. Ways out to the rules or to the review's explanation
 * call `leave` as well as recording their click.
 */
import {ScrollView, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {useInvitedStudents} from '@/hooks/benefits';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {RULES_BAR_HEIGHT, RulesBar} from '../rules/RulesBar';
import {useFocusEvents} from '../useFocusEvents';
import {InviteButton} from './InviteButton';
import {InvitedFriendCard} from './InvitedFriendCard';

/**
 * Only 1 takes the singular text; 0 and 2 both take the plural.
 */
const countText = (count: number) =>
  strings.formatString(
    strings[`daily-drop-invited-friends-subtitle-1-${count === 1 ? 'single' : 'plural'}`],
    count,
  );

/** Who came by the member's invitation: those who raise the chances, then those under review. */
export const DailyDropInvitedFriendsScreen = ({
  navigation,
}: ScreenProps<'DailyDropInvitedFriends'>) => {
  const friends = useInvitedStudents();
  // The two filters are exact opposites, so a friend lands in one group and never in both. A
  // missing flag counts as under review.
  const verified = friends.filter(friend => friend.isVerifiedByModerator);
  const underReview = friends.filter(friend => !friend.isVerifiedByModerator);
  const {leave} = useFocusEvents({
    shown: RedevuEvents.LotteryInvitedFriendsShowpage,
    closed: RedevuEvents.LotteryInvitedFriendsClose,
  });

  const openRules = () => {
    leave();
    navigation.navigate('DailyDropRules');
    Redevu.trackEvent(RedevuEvents.LotteryInvitedFriendsClickRules);
  };
  // The card has already navigated to the explanation when it calls this, so nothing is opened
  // here.
  const noteReviewExplained = () => {
    leave();
    Redevu.trackEvent(RedevuEvents.LotteryInvitedFriendsClickVerifiedUser);
  };
  // An empty group gives false, which React draws as nothing, so no empty box with its margin is
  // left between the texts.
  const cardsOf = (group: typeof friends) =>
    group.length > 0 && (
      <View style={styles.cards}>
        {group.map(({userId, isVerifiedByModerator = false}) => (
          <InvitedFriendCard
            key={userId}
            userId={userId}
            isVerifiedByModerator={isVerifiedByModerator}
            showVerifiedIcon
            labelStyle={styles.label}
            onVerifiedPress={noteReviewExplained}
          />
        ))}
      </View>
    );

  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <TitleText text={strings['daily-drop-invited-friends-title']} />
        <LabelText text={countText(verified.length)} style={styles.text} />
        <LabelText text={strings['daily-drop-invited-friends-subtitle-2']} style={styles.text} />
        {cardsOf(verified)}
        <LabelText text={strings['daily-drop-invited-friends-subtitle-3']} style={styles.text} />
        {cardsOf(underReview)}
      </ScrollView>
      <RulesBar linkTitle={strings['daily-draw-rules']} style={styles.bar} onRulesPress={openRules}>
        <InviteButton title={strings['invite-friends-invite-button-more']} hasIcon={false} />
      </RulesBar>
    </View>
  );
};

/**
 * The padding below the content keeps the height of the rules bar free, plus a small gap, so that
 * the last card can be scrolled clear of it.
 */
const styles = createStyles({
  page: {flex: 1, backgroundColor: '$white'},
  content: {paddingHorizontal: scaleSize(24), paddingBottom: RULES_BAR_HEIGHT + scaleSize(8)},
  text: {marginTop: scaleSize(12)},
  cards: {marginTop: scaleSize(12)},
  label: {backgroundColor: '$athensGray'},
  bar: {backgroundColor: '$white'},
});
