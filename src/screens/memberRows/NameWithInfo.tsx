import {Pressable, View} from 'react-native';
import type {User} from '@/api/adapters';
import {LabelText, Text} from '@/components/texts';
import {createStyles, type DisplayPlace, scaleSize} from '@/core/theme';
import {VerifiedBadge} from '@/screens/profileCard/VerifiedBadge';
import {formatVisitorUserFields} from '@/stores/profile/formatters';

type NameWithInfoProps = {user: User; place: DisplayPlace; onPress: () => void};

/** So that a line ends between two facts, and not inside "75 mi away". */
const withWholeFacts = (facts: string) =>
  facts
    .split(' · ')
    .map(fact => fact.replaceAll(' ', '\u00a0'))
    .join(' · ');

/** Takes the room that the buttons beside it leave. */
export const NameWithInfo = ({user, place, onPress}: NameWithInfoProps) => {
  const facts = formatVisitorUserFields({...user, sexualOrientation: user['sexual-orientation']});
  return (
    // It holds the badge, and a button inside a button cannot be reached: the name stands for it.
    <Pressable accessible={false} tabIndex={-1} style={styles.block} onPress={onPress}>
      <View style={styles.nameLine}>
        <Pressable role="button" style={styles.nameFrame} onPress={onPress}>
          <Text numberOfLines={1} allowFontScaling={false} style={styles.name}>
            {user.name}
          </Text>
        </Pressable>
        <VerifiedBadge user={user} place={place} />
      </View>
      {facts !== '' && <LabelText size="small" text={withWholeFacts(facts)} style={styles.facts} />}
    </Pressable>
  );
};

const styles = createStyles({
  block: {flex: 1, gap: scaleSize(4)},
  nameLine: {flexDirection: 'row', alignItems: 'center', gap: scaleSize(7)},
  nameFrame: {flexShrink: 1},
  name: {
    fontFamily: '$mainTitleFontFamily',
    fontSize: scaleSize(28),
    lineHeight: scaleSize(37),
    fontWeight: '700',
    color: '$woodSmoke',
  },
  facts: {fontSize: scaleSize(15), lineHeight: scaleSize(23)},
});
