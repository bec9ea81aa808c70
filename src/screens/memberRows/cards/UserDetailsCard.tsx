import {Pressable} from 'react-native';
import type {User} from '@/api/adapters';
import {TextBubbles} from '@/components/TextBubbles';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {LinearGradient} from '@/platform/linearGradient';
import {identityLine} from '@/screens/profileCard/details/memberLines';
import {useInterestTexts} from '@/screens/profileCard/details/useInterestTexts';
import {genderIdentityDict} from '@/stores/profile/dictionaries';
import {joinParts} from '@/stores/profile/formatters';
import {type CardPlace, cardRadius, getCardSizeStyle} from '../cardSizes';

type UserDetailsCardProps = CardPlace & {user: User; onPress: () => void};

const FADE = ['#F2DAF500', '#F2DAF5'] as const;
const FADE_STOPS = [0, 0.796875] as const;

/** As much of a member's details as fits; the rest fades out at its foot. */
export const UserDetailsCard = ({user, rowIndex, columnIndex, onPress}: UserDetailsCardProps) => {
  const summary = joinParts([
    genderIdentityDict[user['gender-identity'] ?? ''],
    identityLine(user),
  ]);
  const ownWords = user['desired-relationship'];
  const interests = useInterestTexts(user.interests);
  return (
    <Pressable
      role="button"
      aria-label={`About ${user.name ?? ''}`}
      style={[styles.card, getCardSizeStyle(rowIndex, columnIndex)]}
      onPress={onPress}
    >
      {summary !== '' && <LabelText text={summary} style={styles.line} />}
      {Boolean(ownWords) && <LabelText text={ownWords} style={[styles.line, styles.ownWords]} />}
      {interests.length > 0 && (
        <TextBubbles size="small" texts={interests} style={!ownWords && styles.interests} />
      )}
      <LinearGradient colors={FADE} locations={FADE_STOPS} style={styles.fade} />
    </Pressable>
  );
};

const styles = createStyles({
  card: {
    padding: scaleSize(12),
    borderRadius: cardRadius,
    overflow: 'hidden',
    backgroundColor: '$frenchLilacLight',
  },
  line: {fontSize: scaleSize(11), lineHeight: scaleSize(17)},
  ownWords: {fontStyle: 'italic', marginTop: scaleSize(8), marginBottom: scaleSize(12)},
  interests: {marginTop: scaleSize(16)},
  fade: {position: 'absolute', left: 0, right: 0, bottom: 0, height: 70},
});
