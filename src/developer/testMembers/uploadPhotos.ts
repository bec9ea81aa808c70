import {api, MediaTag} from '@/api';
import {member, path} from '@/api/path';
import {encodeImageBlurHash} from '@/core/utilities/blurHash';
import {resizePhoto, type UploadFile} from '@/services/mediaPicker/fileAdapters';
import {aspectRatioTag} from '@/services/ownMedia/ownMedia';
import {getFormData} from '@/stores/objectStorage/getFormData';

/** One photo becomes a test member's selfie and profile photo, past the signed-in member's stores. */
export const uploadPhotos = async (id: string, file: UploadFile, fromCamera: boolean) => {
  const {photos} = api.user(id);
  const compressed = {...file, ...(await resizePhoto(file))};
  await photos.verification.put(await getFormData(compressed));

  const photo = fromCamera ? compressed : file;
  const {data} = await api.files.post(path`/users/${member(id)}/photos`, await getFormData(photo));
  const basename = Array.isArray(data) ? data[0] : (data.basenames?.[0] ?? data.basename);
  if (!basename) {
    throw new Error('The server named no photo');
  }
  const {put: putTag} = photos.tags(basename);
  // They may fail, but must have gone out before the credentials change.
  await Promise.allSettled([
    putTag(MediaTag.Thumbnail),
    encodeImageBlurHash(photo.uri).then(hash => (hash ? putTag(`blurhash:${hash}`) : undefined)),
    putTag(aspectRatioTag(photo)),
  ]);
  await photos.put([basename]);
};
