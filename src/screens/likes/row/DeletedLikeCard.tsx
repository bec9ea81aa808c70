/*
 * Shows the like that was just hidden as a slim card with avatar, name and facts, and an undo
 * button. `LikeRow` puts it in place of the normal card while the store names this member as the
 * parked one. Undo calls the store, whose change then lets the row draw the normal card again.
 */
import {Image, Pressable, View} from 'react-native';
import type {User} from '@/api/adapters';
import {listPause} from '@/components/pressPause/createPressPause';
import {Pausable} from '@/components/pressPause/Pausable';
import {LabelText} from '@/components/texts';
import {createStyles, hitSlop12, scaleSize} from '@/core/theme';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {useMemberMedia} from '@/hooks/useMemberMedia';
import {Resources} from '@/resources';
import {sideInset} from '@/screens/memberRows/cardSizes';
import {context} from '@/stores/context';
import {formatUserFields} from '@/stores/profile/formatters';
import {RoundAvatar} from './RoundAvatar';

/**
 * Passes no id: the store itself knows which like was hidden last. Since `restore` takes no
 * parameters, the press event doesn't reach the action either. The action is looked up at the
 * press and not when the module loads.
 */
const restore = () => withLayoutAnimation(context.likes.actions.restoreLastDeletedLike)();

/** Stands in the row of the like that was hidden last, and takes that back. */
export const DeletedLikeCard = ({user}: {user: User}) => {
  const {thumbnailMedia} = useMemberMedia(user.userId, 'likes');
  // The formatter reads `sexualOrientation`, while the user record has the hyphenated key, so the
  // value is copied under the other name. A missing `hasPartner` counts as false.
  const facts = formatUserFields({
    ...user,
    sexualOrientation: user['sexual-orientation'],
    hasPartner: user.hasPartner ?? false,
  });
  return (
    <Pausable pause={listPause} testID="deleted-like-card" style={styles.card}>
      <RoundAvatar user={user} photo={thumbnailMedia} across={48} />
      <View style={styles.texts}>
        <LabelText text={user.name} numberOfLines={1} style={styles.name} />
        <LabelText size="small" text={facts} />
      </View>
      <Pressable role="button" aria-label="Undo" hitSlop={hitSlop12} onPress={restore}>
        <Image source={Resources.images.rewindIcon()} resizeMode="contain" style={styles.rewind} />
      </Pressable>
    </Pausable>
  );
};

const styles = createStyles({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(12),
    marginHorizontal: sideInset,
    paddingHorizontal: scaleSize(24),
    paddingVertical: scaleSize(16),
    borderWidth: 1,
    borderColor: '$newTextInputBorderColor',
    borderRadius: scaleSize(20),
    backgroundColor: '$white',
  },
  texts: {flex: 1},
  name: {minHeight: scaleSize(24), fontSize: scaleSize(18), fontWeight: '700'},
  rewind: {width: scaleSize(27), height: scaleSize(27)},
});
