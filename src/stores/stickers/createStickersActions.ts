/*
 * Loads the sticker list until it has succeeded once. After a failure the built-in list goes to
 * the store together with the error, and the Rejected state lets the next call ask again.
 */
import {api, axiosErrorAdapter, LoadState} from '@/api';
import type {ServerSticker} from '@/api/records';
import type {Dispatch} from '@/core/flux';
import {context} from '../context';
import {builtInStickersConfig} from './builtInStickersConfig';

type Configuration = {stickers: ServerSticker[]; loadState: LoadState};

export const createStickersActions = () => ({
  fetchStickersConfig: () => (dispatch: Dispatch<Configuration | undefined>) => {
    // Completes the call without a request; the reducer takes undefined as no change.
    if (context.stickers.store.getState().stickersLoadState === LoadState.Fulfilled) {
      dispatch(undefined);
      return;
    }
    api.dialogs.config.stickers.get().then(
      ({data}) => dispatch({stickers: data?.stickers ?? [], loadState: LoadState.Fulfilled}),
      error =>
        dispatch.failure(
          {...builtInStickersConfig, loadState: LoadState.Rejected},
          axiosErrorAdapter(error),
        ),
    );
  },
});
