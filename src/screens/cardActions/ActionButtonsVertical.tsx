import {Image, View} from 'react-native';
import {ActionButtonWithShadow} from '@/components/buttons/ActionButtonWithShadow';
import {FeedActiveCardType, feedActiveCardType} from '@/core/state';
import {createStyles, scaleSize} from '@/core/theme';
import {useObservable} from '@/hooks/useObservable';
import {useStore} from '@/hooks/useStore';
import {Resources} from '@/resources';
import {context} from '@/stores/context';
import {ActionButtonSpark} from './ActionButtonSpark';
import {type FeedButtonsProps, useFeedButtons} from './useFeedButtons';

/** Like, chat and hide at the right edge of a feed card or its gallery, which places them. */
export const ActionButtonsVertical = (props: FeedButtonsProps) => {
  const {userId} = props;
  const getUserId = () => userId;
  const {isLiked, canLike, canHide, like, chat, hide} = useFeedButtons(props);
  const isPopular = useStore(context.feed.store, state => state.users[userId]?.isPopular);
  const slide = useObservable(() => feedActiveCardType.type$, [], feedActiveCardType.type);
  const {images} = Resources;

  return (
    <View style={styles.column}>
      <View>
        {isPopular && (
          <View style={[styles.firePlace, !canLike && styles.dimmed]}>
            <Image
              source={images.popularUserButtonFire()}
              resizeMode="contain"
              style={styles.fire}
            />
          </View>
        )}
        <ActionButtonWithShadow
          label={isLiked ? 'Liked' : 'Like'}
          getUserId={getUserId}
          icon={isLiked ? images.addedUserIcon() : images.addUserIcon()}
          style={slide === FeedActiveCardType.UserDetails ? styles.likeOnDetails : styles.like}
          disabled={!canLike}
          onPress={like}
        />
        <ActionButtonSpark userId={userId} />
      </View>
      <View>
        <ActionButtonWithShadow
          label="Chat"
          getUserId={getUserId}
          icon={images.chatButtonIcon()}
          style={styles.chat}
          onPress={chat}
        />
        <ActionButtonSpark userId={userId} />
      </View>
      <ActionButtonWithShadow
        label="Hide"
        getUserId={getUserId}
        icon={images.hideUserIcon()}
        background={images.transparentButtonBackground()}
        style={styles.hide}
        disabled={!canHide}
        onPress={hide}
      />
    </View>
  );
};

const styles = createStyles({
  column: {gap: scaleSize(6)},
  like: {backgroundColor: '$frenchLilacLight'},
  likeOnDetails: {backgroundColor: '$frenchLilacLikeButton'},
  chat: {backgroundColor: '$perfume'},
  hide: {backgroundColor: '$white2'},
  firePlace: {
    position: 'absolute',
    top: -scaleSize(37),
    left: -scaleSize(2),
    pointerEvents: 'none',
  },
  fire: {width: scaleSize(63), height: scaleSize(82)},
  dimmed: {opacity: 0.6},
});
