import {View} from 'react-native';
import Animated from 'react-native-reanimated';
import {TouchableOpacity} from '@/components/buttons';
import {UserPhoto} from '@/components/photos/UserPhoto';
import {TextBubbles} from '@/components/TextBubbles';
import {LabelText, TitleText} from '@/components/texts';
import {VerifiedIcon} from '@/components/VerifiedIcon';
import {createStyles, DisplayPlace, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useMemberMedia} from '@/hooks/useMemberMedia';
import {NavigationService} from '@/navigation/NavigationService';
import {isIOS} from '@/platform/device';
import {strings} from '@/resources/strings';
import {noAvatarImage} from '../../profileCard/Avatar';
import {useInterestTexts} from '../../profileCard/details/useInterestTexts';
import type {Peer} from '../useChat';
import {useSummaryMotion} from './useSummaryMotion';

const SHOWN_INTERESTS = 7;

type ChatUserInfoListFooterProps = {
  user: Peer;
  isMatch: boolean;
  isFirstIncomingFlashMessage: boolean;
  hasChatWithUser: boolean;
  inputFocused: boolean;
  firstTextMessageHeight: number;
};

/** Introduces the other member above the first message of a new chat. */
export const ChatUserInfoListFooter = (props: ChatUserInfoListFooterProps) => {
  const {user, isMatch} = props;
  const name = user.name ?? 'User';
  const {thumbnailMedia: thumbnail} = useMemberMedia(user.id, 'users');
  const interests = useInterestTexts(user.interests).slice(0, SHOWN_INTERESTS);
  const motion = useSummaryMotion(props.inputFocused, props.firstTextMessageHeight);
  const wish = user['desired-relationship'];
  const flashTitle = props.isFirstIncomingFlashMessage
    ? strings.formatString(strings['user-sent-flash-message'], name)
    : '';

  /** Without a photo the gallery opens on the details. */
  const openGallery = (basename?: string) =>
    NavigationService.navigate('MediaGallery', {
      userId: user.id,
      basename,
      name,
      user,
      parentTab: 'ContactsTab',
      place: DisplayPlace.Chat,
      isMatch,
      isInContacts: props.hasChatWithUser,
    });

  return (
    <Animated.View testID="chat-summary" style={[styles.summary, motion.style]}>
      <View style={styles.head} onLayout={motion.onHeadLayout}>
        <TitleText text={isMatch ? strings['match-title'] : flashTitle} style={styles.title} />
        <TouchableOpacity
          accessibilityLabel={`Photo of ${name}`}
          onPress={() => openGallery(thumbnail?.basename)}
        >
          <UserPhoto
            source={thumbnail?.source}
            blurHash={isIOS ? thumbnail?.blurhash : undefined}
            defaultSource={noAvatarImage(user.gender)}
            style={styles.avatar}
          />
        </TouchableOpacity>
      </View>
      <View style={styles.details} onLayout={motion.onDetailsLayout}>
        <TouchableOpacity style={styles.nameLine} onPress={() => openGallery()}>
          <LabelText
            text={user.age ? `${name}, ${user.age}` : name}
            numberOfLines={1}
            style={styles.name}
          />
          {user.hasApprovedPhoto && !user.isAi && (
            <VerifiedIcon disabled place={DisplayPlace.Chat} style={styles.verified} />
          )}
        </TouchableOpacity>
        {Boolean(wish) && (
          <LabelText size="small" text={wish} numberOfLines={2} style={styles.wish} />
        )}
        {interests.length > 0 && <TextBubbles texts={interests} style={styles.interests} />}
      </View>
    </Animated.View>
  );
};

const AVATAR = scaleSizeByHeight(100);

const styles = createStyles({
  // The top of the log lies under the header.
  summary: {alignItems: 'center', paddingTop: scaleSize(40)},
  head: {alignItems: 'center'},
  title: {
    marginBottom: scaleSizeByHeight(16),
    fontSize: scaleSize(25),
    lineHeight: scaleSize(33),
    textAlign: 'center',
  },
  avatar: {width: AVATAR, height: AVATAR, borderRadius: AVATAR / 2},
  details: {
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: scaleSizeByHeight(8),
    paddingVertical: scaleSizeByHeight(16),
  },
  nameLine: {maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: scaleSize(4)},
  name: {flexShrink: 1, fontSize: scaleSize(18), fontWeight: '600'},
  verified: {pointerEvents: 'none'},
  wish: {fontStyle: 'italic', textAlign: 'center'},
  interests: {justifyContent: 'center'},
});
