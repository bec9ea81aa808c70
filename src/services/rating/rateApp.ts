import {firstValueFrom} from 'rxjs';
import {storePage} from '@/core/config/storePage';
import {isIOS} from '@/platform/device';
import {links} from '@/platform/links';
import {storeRating} from '@/platform/storeRating';

const openReviewPage = async () => {
  const page = await firstValueFrom(storePage());
  await links.open(isIOS ? `${page}?action=write-review` : page);
};

/** Asks for stars in the store's dialog, or for words on its page. It always reports back. */
export const rateApp = ({preferInApp}: {preferInApp: boolean}) =>
  (preferInApp ? storeRating.request() : openReviewPage()).then(
    () => ({isSuccess: true, error: undefined}),
    (error: unknown) => ({isSuccess: false, error: String(error)}),
  );
