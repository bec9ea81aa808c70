import isEqual from 'fast-deep-equal';
import {useState} from 'react';
import {DisplayPlace} from '@/core/theme';
import {useMemberMedia} from '@/hooks/useMemberMedia';
import {hasPhotos, type MediaHolder} from '@/stores/shared/knownMedia';
import {slidesOf} from '../profileCard/slides';

/** The photo that was tapped came from this model; another may hold an older list without it. */
const HOLDERS: Partial<Record<DisplayPlace, MediaHolder>> = {
  [DisplayPlace.Likes]: 'likes',
  [DisplayPlace.ProfileVisitors]: 'visitors',
};

/** The gallery's pages: those of the profile card, so that each of its photos is found here. */
export const usePrepareMedia = (userId: string, isMatch: boolean, place: DisplayPlace) => {
  const held = useMemberMedia(userId, HOLDERS[place] ?? 'users');
  // A member who is hidden or blocked leaves the lists while the gallery still shows.
  const [shown, setShown] = useState(held);
  if (hasPhotos(held) && !isEqual(held, shown)) {
    setShown(held);
  }
  return {media: slidesOf(shown, isMatch)};
};
