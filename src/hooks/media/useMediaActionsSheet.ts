import {thumbnailFilter} from '@/api/adapters';
import {ConfigResolver} from '@/core/config';
import {logFailure} from '@/core/guard';
import {showActionSheet} from '@/platform/dialogs';
import {Resources} from '@/resources';
import {context} from '@/stores/context';
import {useObservable} from '../useObservable';
import {useUserMediaController} from './useUserMediaController';

/** What the member can do with one of their own photos. */
export const useMediaActionsSheet = () => {
  const {strings} = Resources;
  const {setAsThumbnail, deletePhoto} = useUserMediaController();
  const canSetAsThumbnail = useObservable(
    () => ConfigResolver.shared().paramWithPath('features.setMediaAsThumbnailEnabled'),
    [],
  );

  const openMediaActionsSheet = (basename: string) => {
    // Read here: every tile has this hook, and none needs to be drawn again for it.
    const {media} = context.user.media.selectors;
    const isThumbnail = thumbnailFilter(media?.find(item => item.basename === basename));
    const actions = [
      ...(canSetAsThumbnail === true && !isThumbnail
        ? [
            {
              text: strings['account-media-set-as-profile-photo'],
              run: () => setAsThumbnail(basename),
            },
          ]
        : []),
      {
        text: strings['account-media-remove-photo'],
        // A photo that could not be removed stays in its place.
        run: () => deletePhoto(basename).catch(logFailure('Removing a photo')),
      },
    ];
    showActionSheet(
      {
        options: [...actions.map(({text}) => text), strings.cancel],
        destructiveIndex: actions.length - 1,
        cancelIndex: actions.length,
      },
      index => actions[index]?.run(),
    );
  };
  return {openMediaActionsSheet};
};
