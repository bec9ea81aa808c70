/*
 * Wraps its children in a pressable frame that leads to 'ViewPhoto'. Plain and moderated photos
 * share it, so both open with the same params.
 */
import type {ReactNode} from 'react';
import {Pressable, type StyleProp, type ViewStyle} from 'react-native';
import {NavigationService} from '@/navigation/NavigationService';
import {strings} from '@/resources/strings';
import type {PostProps} from '../postParts';
import {viewerParamsOf} from './postMedia';

/**
 * The component picks out only the post. Everything else, style and children included, is handed
 * to the Pressable.
 */
type PhotoButtonProps = {post: PostProps; style: StyleProp<ViewStyle>; children: ReactNode};

/** Opens a post's photo on the whole screen. */
export const PhotoButton = ({post, ...frame}: PhotoButtonProps) => (
  <Pressable
    role="button"
    aria-label={strings['chat-message-photo-content-placeholder']}
    onPress={() => NavigationService.navigate('ViewPhoto', viewerParamsOf(post))}
    {...frame}
  />
);
