/*
 * Draws the upper cards of the pile and passes decisions, taps and chat presses on to the owner.
 * usePileMotion supplies the current card, the pan gesture and the two animated swipes, and cards
 * and buttons share its motion object. As the owner shortens usersIds, the progress bar moves on.
 */
import {View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import {createStyles, scaleSizeByHeight} from '@/core/theme';
import {PileButtons} from './PileButtons';
import {ProgressBar} from './ProgressBar';
import {cardSize, UserCard} from './UserCard';
import {type Decision, DRAG_DISTANCE, usePileMotion} from './usePileMotion';

export type CardSwipes = {likeWithAnimation: () => void; dislikeWithAnimation: () => void};

type CardsStackProps = {
  /** The last one lies on top. */
  usersIds: string[];
  /**
   * Must be above zero, since the progress divides by it: 10 cards with 7 left give (10 - 7) / 10
   * = 0.3.
   */
  maxUsersCount: number;
  /** A card that the owner leaves in the list returns to its place. */
  onDecision: (decision: Decision) => void;
  /**
   * Hands over the swipes too, so the receiver can decide on the card with the pile's own
   * animation.
   */
  onUserTap: (userId: string, swipes: CardSwipes) => void;
  onChatButtonPress: (userId: string) => void;
};

/** Deeper cards lie exactly under the last of these. */
const CARDS_DRAWN = 5;

/** The pile between its progress bar and its buttons. It knows nothing of likes or chats. */
export const CardsStack = ({
  usersIds,
  maxUsersCount,
  onDecision,
  onUserTap,
  onChatButtonPress,
}: CardsStackProps) => {
  const {motion, userId, pan, isAtRest, likeWithAnimation, dislikeWithAnimation} = usePileMotion(
    usersIds,
    onDecision,
  );
  const openPhotos = () =>
    isAtRest() && onUserTap(userId, {likeWithAnimation, dislikeWithAnimation});
  // The tap fails once the finger has moved beyond DRAG_DISTANCE. runOnJS is needed because
  // openPhotos calls plain JavaScript callbacks.
  const tap = Gesture.Tap().maxDistance(DRAG_DISTANCE).runOnJS(true).onStart(openPhotos);

  // With 8 ids only indexes 3 to 7 are drawn. In the race the first gesture to activate cancels
  // the other, so one touch cannot both drag a card and open its photos.
  return (
    <View style={styles.stack}>
      <ProgressBar progress={(maxUsersCount - usersIds.length) / maxUsersCount} />
      <GestureDetector gesture={Gesture.Race(pan, tap)}>
        <View testID="pile" accessible onAccessibilityTap={openPhotos} style={styles.pile}>
          {usersIds.map(
            (id, index) =>
              index >= usersIds.length - CARDS_DRAWN && (
                <UserCard
                  key={id}
                  userId={id}
                  index={index}
                  isTopCard={id === userId}
                  motion={motion}
                />
              ),
          )}
        </View>
      </GestureDetector>
      <PileButtons
        motion={motion}
        onDislike={dislikeWithAnimation}
        onLike={likeWithAnimation}
        onChatButtonPress={() => isAtRest() && onChatButtonPress(userId)}
      />
    </View>
  );
};

const styles = createStyles({
  stack: {width: '100%', alignItems: 'center'},
  pile: {...cardSize, marginBottom: scaleSizeByHeight(20)},
});
