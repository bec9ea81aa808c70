import {memo} from 'react';
import {Image, TouchableOpacity, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {LabelText} from '@/components/texts';
import {appTheme, createStyles, hitSlop12, scaleSize} from '@/core/theme';
import {countDigits} from '@/core/utilities/numbers';
import {images} from '@/resources/images';

export type Vote = 'up' | 'down';

type UpvoteDownvoteProps = {
  rating: number;
  vote: Vote | null;
  onRatingChange: (vote: Vote) => void;
};

const HIGHLIGHT = appTheme.$lavender;

const ARROWS = {
  up: {label: 'Vote up', colour: HIGHLIGHT, event: RedevuEvents.OrvelChatMessageReactionClickUp},
  down: {
    label: 'Vote down',
    colour: appTheme.$black,
    event: RedevuEvents.OrvelChatMessageReactionClickDown,
  },
};

/** By the score's digits, so that a vote does not move the arrows. */
const WIDTHS = [40, 45, 58];
const WIDEST = 65;

export const UpvoteDownvote = memo(({rating, vote, onRatingChange}: UpvoteDownvoteProps) => {
  const arrow = (direction: Vote) => {
    const {label, colour, event} = ARROWS[direction];
    const isChosen = vote === direction;
    const press = () => {
      onRatingChange(direction);
      Redevu.trackEvent(event);
    };
    return (
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={label}
        aria-selected={isChosen}
        hitSlop={hitSlop12}
        onPress={press}
      >
        <Image
          source={isChosen ? images.upvoteDownvoteArrowFilled() : images.upvoteDownvoteArrow()}
          tintColor={isChosen ? colour : undefined}
          style={[styles.arrow, direction === 'down' && styles.turned]}
        />
      </TouchableOpacity>
    );
  };

  const minWidth = scaleSize(WIDTHS[countDigits(rating) - 1] ?? WIDEST);
  return (
    <View style={styles.row}>
      <View style={[styles.group, {minWidth}]}>
        {arrow('up')}
        <LabelText
          size="small"
          text={String(rating)}
          style={[styles.score, vote === 'up' && styles.highlighted]}
        />
      </View>
      <View style={styles.separator} />
      {arrow('down')}
    </View>
  );
});

const styles = createStyles({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(8),
    height: scaleSize(27),
    paddingHorizontal: scaleSize(8),
    borderRadius: scaleSize(9),
    backgroundColor: '$white',
  },
  group: {flexDirection: 'row', alignItems: 'center', gap: scaleSize(6)},
  arrow: {width: scaleSize(17), height: scaleSize(17)},
  turned: {transform: [{rotate: '180deg'}]},
  score: {fontWeight: '700'},
  highlighted: {color: HIGHLIGHT},
  separator: {width: 1, alignSelf: 'stretch', backgroundColor: '$frenchLilacLight'},
});
