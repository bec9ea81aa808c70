import {useState} from 'react';
import {useSelector} from '@/hooks/useSelector';
import {context} from '@/stores/context';

/**
 * Whether an upload has ended and brought a photo. The end alone does not say so: it may have
 * failed, and the progress is shared by all uploads.
 */
export const usePhotoAdded = (isUploading: boolean) => {
  const media = useSelector(context.user.media.selectors, 'media');
  const uploaded = useSelector(context.objectStorage.selectors, 'files');
  const [before] = useState(media);
  const [hasStarted, setStarted] = useState(false);
  if (isUploading && !hasStarted) {
    setStarted(true);
  }

  // A list that had not come yet may bring old photos later.
  const isNew = (basename: string) =>
    before ? before.every(old => old.basename !== basename) : uploaded.includes(basename);
  const hasNewPhoto = (media ?? []).some(
    ({basename, mediatype}) => mediatype.startsWith('image') && isNew(basename),
  );
  return hasStarted && !isUploading && hasNewPhoto;
};
