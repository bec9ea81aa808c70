/*
 * Lays a member's name, badge, facts and distance over the foot of a card.
 */
import {View} from 'react-native';
import type {User} from '@/api/adapters';
import {LabelText, Text} from '@/components/texts';
import {VerifiedIcon} from '@/components/VerifiedIcon';
import {createStyles, DisplayPlace, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {formatDistance, formatUserFields} from '@/stores/profile/formatters';

/** Name, facts and distance at the foot of a card of the pile. */
export const NameWithInfo = ({user}: {user: Partial<User>}) => {
  // The user object spells this key with a hyphen, so its value is passed on under the camel case
  // name as well.
  const facts = formatUserFields({...user, sexualOrientation: user['sexual-orientation']});
  const distance = formatDistance(user.distance, DisplayPlace.Profile);
  // The badge needs an approved photo and a member who is not an AI. Empty facts or an empty
  // distance are filtered out, so no blank line remains.
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <Text numberOfLines={1} allowFontScaling={false} style={styles.name}>
          {user.name}
        </Text>
        {user.hasApprovedPhoto && !user.isAi && <VerifiedIcon disabled style={styles.badge} />}
      </View>
      {[facts, distance].filter(Boolean).map(text => (
        <LabelText key={text} size="small" text={text} numberOfLines={1} style={styles.info} />
      ))}
    </View>
  );
};

/**
 * The name may shrink, so a long one is cut to its single line and the badge keeps its place
 * beside it.
 */
const styles = createStyles({
  block: {
    position: 'absolute',
    left: scaleSize(18),
    right: scaleSize(18),
    bottom: scaleSizeByHeight(12),
  },
  row: {flexDirection: 'row', alignItems: 'center', gap: scaleSize(7)},
  name: {
    flexShrink: 1,
    fontFamily: '$mainTitleFontFamily',
    fontSize: scaleSize(27),
    lineHeight: scaleSize(36),
    fontWeight: '700',
    color: '$white',
  },
  badge: {marginTop: scaleSize(5)},
  info: {color: '$white', fontSize: scaleSize(12), lineHeight: scaleSize(18)},
});
