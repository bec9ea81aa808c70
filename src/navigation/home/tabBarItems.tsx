/*
 * Draws the contents of the tab buttons in the home bar. The navigator says through HomeTabs
 * whether a tab is focused, which selects the image; the tint depends instead on whether the first
 * tab is active. Four of the items share Icon, three of them with a badge fed by an unread count.
 * The account item draws the member's own photo, or a fixed picture while there is none.
 */
import {useState} from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import {UserGender} from '@/api/enumerations';
import {NotificationBadge} from '@/components/NotificationBadge';
import {UserPhoto} from '@/components/photos/UserPhoto';
import {
  appTheme,
  createStyles,
  scaleSize,
  tabBarAvatarSize,
  tabBarAvatarWidth,
  tabBarIconSize,
} from '@/core/theme';
import {PhotoTransformation} from '@/core/utilities/photoTransformations';
import {useUnreadContacts} from '@/hooks/people';
import {useIsFirstTabActive} from '@/hooks/useIsFirstTabActive';
import {useSelector} from '@/hooks/useSelector';
import {isBrowser} from '@/platform/isBrowser';
import {images} from '@/resources/images';
import {context} from '@/stores/context';

type ItemProps = {focused: boolean};

type IconProps = {
  image: ImageSourcePropType;
  style?: StyleProp<ImageStyle>;
  /**
   * Shows a dot without a number.
   */
  hasNews?: boolean;
  badgeStyle?: StyleProp<ViewStyle>;
};

const Icon = ({image, style, hasNews = false, badgeStyle}: IconProps) => {
  const isOverPhotos = useIsFirstTabActive();
  // All tinted icons change colour together, since this follows the active tab and not the item's
  // own focus.
  const tintColor = isOverPhotos ? appTheme.$white : appTheme.$black;
  // To a browser the icons come over the network, and a badge alone would float.
  const [isDrawn, setDrawn] = useState(!isBrowser);
  // The tint comes last in the style list, so a passed style can't replace it. onLoadEnd fires
  // after a failed load too, so a broken icon doesn't hold its badge back for good.
  return (
    <View>
      <Image
        source={image}
        style={[styles.icon, style, {tintColor}]}
        onLoadEnd={() => setDrawn(true)}
      />
      {hasNews && isDrawn && <NotificationBadge style={[styles.badge, badgeStyle]} />}
    </View>
  );
};

export const FeedTabBarItem = ({focused}: ItemProps) => (
  <Icon image={focused ? images.tabBarFeed() : images.tabBarFeedDisabled()} />
);

export const ProfileVisitorsTabBarItem = ({focused}: ItemProps) => (
  <Icon
    image={focused ? images.tabBarProfileVisitors() : images.tabBarProfileVisitorsDisabled()}
    hasNews={useSelector(context.profileVisitors.selectors, 'unreadCount') !== 0}
  />
);

export const LikesTabBarItem = ({focused}: ItemProps) => (
  <Icon
    image={focused ? images.tabBarLike() : images.tabBarLikeDisabled()}
    hasNews={useSelector(context.likes.selectors, 'unreadCount') !== 0}
  />
);

/**
 * The chat image needs its own offsets: the badge's negative right value lets it stick out past
 * the icon's edge.
 */
export const ChatsTabBarItem = ({focused}: ItemProps) => (
  <Icon
    image={focused ? images.tabBarChat() : images.tabBarChatDisabled()}
    style={styles.chats}
    hasNews={useUnreadContacts() !== 0}
    badgeStyle={styles.chatsBadge}
  />
);

export const AccountTabBarItem = ({focused}: ItemProps) => {
  const {profile} = context.user;
  // Subscribed to, so a new photo redraws the item. The hook stands above the early return because
  // React needs the same hooks in each render.
  const thumbnail = useSelector(profile.selectors, 'thumbnail');
  if (!thumbnail) {
    return (
      <Image
        source={focused ? images.tabBarProfile() : images.tabBarProfileDisabled()}
        style={[styles.icon, styles.profile]}
      />
    );
  }
  // Read without subscribing: a change of these two alone shows at the next redraw.
  const {gender, thumbnailBlurHash} = profile.store.getState();
  return (
    <View style={styles.avatarPlace}>
      <UserPhoto
        userId={context.identity.selectors.userId}
        basename={thumbnail}
        transformation={PhotoTransformation.DetectFace}
        imageType="fast"
        size={tabBarAvatarSize}
        defaultSource={gender === UserGender.Male ? images.noAvatarMale() : images.noAvatarFemale()}
        blurHash={thumbnailBlurHash}
        style={[styles.avatar, focused && styles.focusedAvatar]}
      />
    </View>
  );
};

/**
 * These sizes and the styles stand below the components, which read them only when drawn, after
 * the module has run.
 */
const avatarSize = scaleSize(tabBarAvatarWidth);
/**
 * Makes room for the ring, as a border is drawn inside the given size. With an avatar of 30 the
 * focused one is 34, and 2 of border on both sides leave 30 for the photo. The surrounding place
 * stays at 30, so the neighbours don't move.
 */
const focusedAvatarSize = avatarSize + 4;

const styles = createStyles({
  icon: {width: tabBarIconSize, height: tabBarIconSize, alignSelf: 'center'},
  chats: {marginRight: -4},
  profile: {marginLeft: -4},
  badge: {
    position: 'absolute',
    top: scaleSize(5),
    right: 0,
    width: scaleSize(12),
    height: scaleSize(12),
    borderRadius: scaleSize(6),
    backgroundColor: '$yellowJonquil',
  },
  chatsBadge: {top: scaleSize(4), right: scaleSize(-2)},
  avatarPlace: {
    width: avatarSize,
    height: avatarSize,
    alignItems: 'center',
    justifyContent: 'center',
  },
  avatar: {width: avatarSize, height: avatarSize, borderRadius: avatarSize / 2},
  focusedAvatar: {
    width: focusedAvatarSize,
    height: focusedAvatarSize,
    borderRadius: focusedAvatarSize / 2,
    borderWidth: 2,
    borderColor: '$black',
  },
});
