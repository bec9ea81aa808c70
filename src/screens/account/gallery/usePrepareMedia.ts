import {notSpicy} from '@/api/adapters';
import {profileImageSize} from '@/core/theme';
import {newestFirst} from '@/core/utilities/byCreation';
import {getMediaSource} from '@/core/utilities/getMediaSource';
import {PhotoTransformation} from '@/core/utilities/photoTransformations';
import {useCurrentUserId} from '@/hooks/member';
import {useSelector} from '@/hooks/useSelector';
import {useStore} from '@/hooks/useStore';
import {context} from '@/stores/context';
import {areSpicyPhotosShown} from '@/stores/shared/userMediaAdapter';

/** The member's own photos as pages, in the order of the account's strip. */
export const usePrepareMedia = () => {
  const userId = useCurrentUserId();
  const media = useSelector(context.user.media.selectors, 'media');
  const isSpicyShown = useStore(context.config.store, areSpicyPhotosShown);
  return newestFirst(media)
    .filter(item => isSpicyShown || notSpicy(item))
    .map(({basename, tags}) =>
      getMediaSource({
        userId,
        basename,
        tags,
        transformation: PhotoTransformation.KeepAspectRatio,
        size: profileImageSize,
      }),
    );
};
