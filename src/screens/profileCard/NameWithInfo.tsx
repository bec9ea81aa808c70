/*
 * Stacks the name row above up to two lines of facts, all inside `AboutButton`, so that a press
 * leads to one handler.
 */
import type {User} from '@/api/adapters';
import {LabelText} from '@/components/texts';
import {createStyles, DisplayPlace, scaleSize} from '@/core/theme';
import {useIsSubscriber} from '@/hooks/tags';
import {formatDistance, formatUserFields} from '@/stores/profile/formatters';
import {AboutButton} from './AboutButton';
import {cardWidth} from './geometry';
import {NameRow} from './NameRow';

type NameWithInfoProps = {user?: Partial<User>; type?: DisplayPlace; onPress?: () => void};

/** Name, facts and distance on the first photo of a profile card. */
export const NameWithInfo = ({user, type = DisplayPlace.Feed, onPress}: NameWithInfoProps) => {
  const isSubscriber = useIsSubscriber();
  // The formatter is given the hyphenated field under a camel-case key. Empty results are dropped,
  // so a missing distance leaves no blank line.
  const lines = [
    formatUserFields({...user, sexualOrientation: user?.['sexual-orientation']}),
    formatDistance(user?.distance, type),
  ].filter(Boolean);
  // Before scaling, 67 comes off the card's width for a subscriber and 120 for others, whose names
  // are therefore cut sooner.
  return (
    <AboutButton name={user?.name} onPress={onPress}>
      <NameRow
        user={user}
        place={type}
        maxWidth={cardWidth - scaleSize(50) - scaleSize(isSubscriber ? 17 : 70)}
      />
      {lines.map(line => (
        <LabelText key={line} size="small" text={line} numberOfLines={1} style={styles.line} />
      ))}
    </AboutButton>
  );
};

const styles = createStyles({
  line: {color: '$white', fontSize: scaleSize(15), lineHeight: scaleSize(24)},
});
