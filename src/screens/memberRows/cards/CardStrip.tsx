import {Fragment, type ReactNode, useLayoutEffect, useRef, useState} from 'react';
import {type NativeScrollEvent, type ScrollView, View} from 'react-native';
import {createStyles, deviceWidth} from '@/core/theme';
import {SidewaysScroller} from '@/platform/scroller/SidewaysScroller';
import {cardGap, getCardSizeStyle, sideInset, smallCardSize} from '../cardSizes';

type CardStripProps<Card> = {
  userId: string;
  rowIndex: number;
  /** From left to right. */
  cards: readonly Card[];
  renderCard: (card: Card) => ReactNode;
  onDragEnd?: () => void;
};

const STEP = smallCardSize.width + cardGap;

/** How many cards begin before the right edge of a strip that is scrolled so far. */
const cardsReached = (offset: number) => Math.ceil((offset + deviceWidth) / STEP);

/** "photo 2": the next member of a recycled row finds most of the cards in place. */
const keyOf = ({kind}: {kind: string}, index: number, cards: readonly {kind: string}[]) =>
  `${kind} ${cards.slice(0, index).filter(card => card.kind === kind).length}`;

/** A member's cards side by side. Those far to the right are drawn when the strip comes near them. */
export const CardStrip = <Card extends {kind: string; columnIndex: number}>({
  userId,
  rowIndex,
  cards,
  renderCard,
  onDragEnd,
}: CardStripProps<Card>) => {
  const scroller = useRef<ScrollView>(null);
  const offset = useRef(0);
  const [reached, setReached] = useState<{userId: string; count: number}>();
  const [first] = cards;
  const firstKind = first?.kind;
  const firstStep = getCardSizeStyle(rowIndex, first?.columnIndex ?? 0).width + cardGap;
  // A match card comes later and slides in: until it is there, one more card shows at the right.
  const firstReach = cardsReached(firstKind === 'match' ? firstStep : 0);
  const drawnCount = reached?.userId === userId ? reached.count : firstReach;
  const shown = useRef({userId, firstKind});
  useLayoutEffect(() => {
    const before = shown.current;
    shown.current = {userId, firstKind};
    if (before.userId !== userId) {
      // The row was recycled. Most strips were never moved, and asking one costs a layout.
      if (offset.current !== 0) {
        scroller.current?.scrollTo({x: 0, animated: false});
      }
    } else if (before.firstKind !== firstKind) {
      // A new first card slides in from the left.
      scroller.current?.scrollTo({x: offset.current + firstStep, animated: false});
      scroller.current?.scrollTo({x: 0, animated: true});
    }
  }, [userId, firstKind, firstStep]);

  const onScroll = ({nativeEvent}: {nativeEvent: NativeScrollEvent}) => {
    offset.current = nativeEvent.contentOffset.x;
    const count = cardsReached(offset.current + deviceWidth);
    if (offset.current > 0 && count > drawnCount) {
      setReached({userId, count});
    }
  };

  return (
    <SidewaysScroller
      ref={scroller}
      testID="card-strip"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      contentContainerStyle={styles.cards}
      onScroll={onScroll}
      onDragEnd={onDragEnd}
    >
      {cards.map((card, index) => (
        <Fragment key={keyOf(card, index, cards)}>
          {index < drawnCount ? (
            renderCard(card)
          ) : (
            <View style={getCardSizeStyle(rowIndex, card.columnIndex)} />
          )}
        </Fragment>
      ))}
    </SidewaysScroller>
  );
};

const styles = createStyles({
  cards: {alignItems: 'flex-end', gap: cardGap, paddingHorizontal: sideInset},
});
