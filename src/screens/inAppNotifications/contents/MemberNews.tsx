import {useState} from 'react';
import {Image, type StyleProp, type TextStyle, View} from 'react-native';
import {MediaTag} from '@/api/enumerations';
import {TouchableOpacity} from '@/components/buttons/TouchableOpacity';
import {UserPhoto} from '@/components/photos/UserPhoto';
import {OnlineIndicator} from '@/components/presence/OnlineIndicator';
import {Text} from '@/components/texts';
import {chatAvatarSize, createStyles} from '@/core/theme';
import {PhotoTransformation} from '@/core/utilities/photoTransformations';
import {images} from '@/resources/images';
import {formatString} from '@/resources/strings/formatString';
import {useMemberProfile} from '../useMemberProfile';
import {contentStyles, square} from './contentStyles';
import {useWhenReady} from './useWhenReady';

type MemberNewsProps = {
  id: string;
  /** "{0}" stands for the member's name. */
  text: string;
  textStyle?: StyleProp<TextStyle>;
  isOnline?: boolean;
  /** The name is known and the avatar's load has ended, well or not. */
  onReady: () => void;
  onPress: () => void;
};

/** A member's avatar, two lines about them and an arrow. */
export const MemberNews = ({id, text, textStyle, isOnline, onReady, onPress}: MemberNewsProps) => {
  const {name, thumbnail, media} = useMemberProfile(id);
  // Nobody asked to see this member, so a spicy photo stays blurred.
  const isSpicy = media?.some(
    ({basename, tags}) => basename === thumbnail && tags?.includes(MediaTag.Spicy),
  );
  const [hasAvatar, setHasAvatar] = useState(false);
  useWhenReady(hasAvatar, onReady);
  // Before the profile is there, the avatar would report at once that it has nothing to load.
  if (!name) {
    return null;
  }
  return (
    <TouchableOpacity style={contentStyles.row} onPress={onPress}>
      <View>
        <UserPhoto
          userId={id}
          basename={thumbnail}
          size={chatAvatarSize}
          transformation={isSpicy ? PhotoTransformation.Blur : undefined}
          placeholder="avatar"
          imageType="fast"
          style={contentStyles.avatar}
          onLoadEnd={() => setHasAvatar(true)}
        />
        {isOnline && <OnlineIndicator isOnline withBorder style={styles.dot} />}
      </View>
      <Text
        allowFontScaling={false}
        // Two sentences, and the first may need a second line for a long name.
        numberOfLines={3}
        style={[contentStyles.text, contentStyles.middle, textStyle]}
      >
        {formatString(text, name)}
      </Text>
      <Image source={images.headerBackIcon()} tintColor="white" style={styles.arrow} />
    </TouchableOpacity>
  );
};

const styles = createStyles({
  dot: {position: 'absolute', right: 0, bottom: 0},
  arrow: {...square(24), transform: [{rotate: '180deg'}]},
});
