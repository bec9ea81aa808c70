import {type ApiError, api, axiosErrorAdapter, type UploadProgress} from '@/api';
import {byValue, type Dispatch, defineModel, Flux, selectorsOf} from '@/core/flux';
import {type FileToUpload, getFormData} from './getFormData';

/** One upload at a time: send several files one after another. */
export type UploadState = {
  /** Names that the server gave the files of the last upload. */
  files: string[];
  /** Whole percent; null while nothing is being sent. */
  progress: number | null;
  error: ApiError | null;
};

type Change = Dispatch<UploadState, ApiError>;
type Send = (form: FormData, onProgress: (progress: UploadProgress) => void) => Promise<string[]>;

const idle = (): UploadState => ({files: [], progress: null, error: null});

const percent = ({loaded, total}: UploadProgress) =>
  total ? Math.round((loaded / total) * 100) : 0;

/** Completes with each step of the progress and at the end. */
const upload = async (files: FileToUpload | FileToUpload[], send: Send, dispatch: Change) => {
  const isSameMember = Flux.shared().followMember();
  try {
    const form = await getFormData(files);
    if (!isSameMember()) {
      return;
    }
    const names = await send(form, progress =>
      dispatch.progress({...idle(), progress: percent(progress)}),
    );
    dispatch({...idle(), files: names});
  } catch (failure) {
    const error = axiosErrorAdapter(failure);
    dispatch({...idle(), error}, error);
  }
};

type Stored = {basenames?: string[]; basename?: string} | string[];

const namesOf = (stored: Stored) => {
  const names = Array.isArray(stored) ? stored : (stored?.basenames ?? [stored?.basename]);
  const known = names.filter((name): name is string => Boolean(name));
  if (known.length === 0) {
    throw new Error('The server named no stored file');
  }
  return known;
};

export const ObjectStorageModel = defineModel({
  name: 'uploader',
  state: idle,
  actions: () => ({
    /** `tags` are set on the new files. */
    post:
      (pathname: string, files: FileToUpload | FileToUpload[], tags: string[] = []) =>
      (dispatch: Change) => {
        const send: Send = (form, onProgress) =>
          api.files
            .post(pathname, form, {tags, onUploadProgress: onProgress})
            .then(({data}) => namesOf(data));
        upload(files, send, dispatch);
      },

    /** A photo that proves who the member is; path and tags are those of `post` and play no part. */
    put:
      (_pathname: string, files: FileToUpload | FileToUpload[], _tags?: string[]) =>
      (dispatch: Change) => {
        const send: Send = (form, onProgress) =>
          api
            .user(api.userId)
            .photos.verification.put(form, onProgress)
            .then(({data}) => namesOf(data));
        upload(files, send, dispatch);
      },
  }),
  on: {
    post: (_state, change) => change,
    put: (_state, change) => change,
  },
});

/** Uploads of the member's photos and videos. */
export const createObjectStorageModel = () => {
  const {store, actions} = Flux.shared().get(ObjectStorageModel, 'user-media');
  const selectors = selectorsOf(store, {
    files: byValue(state => state.files),
    progress: state => state.progress,
    error: byValue(state => state.error),
  });
  return {store, actions, selectors};
};
