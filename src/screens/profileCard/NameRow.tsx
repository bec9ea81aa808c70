import {View} from 'react-native';
import type {User} from '@/api/adapters';
import {AIIcon} from '@/components/AIIcon';
import {Text} from '@/components/texts';
import {createStyles, type DisplayPlace, scaleSize} from '@/core/theme';
import {VerifiedBadge} from './VerifiedBadge';

type NameRowProps = {
  user?: Partial<User>;
  place: DisplayPlace;
  /** Where the name is cut. */
  maxWidth: number;
  /** Where the badge ends at the latest. */
  rowWidth?: number;
  withAITag?: boolean;
};

/** The large white name on a card's first photo, with its badge. */
export const NameRow = ({user, place, maxWidth, rowWidth, withAITag = false}: NameRowProps) => (
  <View style={[styles.row, {maxWidth: rowWidth}]}>
    <Text numberOfLines={1} allowFontScaling={false} style={[styles.name, {maxWidth}]}>
      {user?.name}
    </Text>
    <VerifiedBadge user={user} place={place} />
    {withAITag && user?.isAi && <AIIcon variant="name" />}
  </View>
);

const styles = createStyles({
  row: {flexDirection: 'row', alignItems: 'center', gap: scaleSize(7)},
  name: {
    flexShrink: 1,
    fontFamily: '$mainTitleFontFamily',
    fontSize: scaleSize(34),
    lineHeight: scaleSize(41),
    fontWeight: '700',
    color: '$white',
  },
});
