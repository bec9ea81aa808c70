import {BenefitCodeType, UserTagType} from '@/api/enumerations';
import {finished} from '@/core/flux';
import {unlessDone} from '@/core/unlessDone';
import {context} from '@/stores/context';
import {askForTag} from '@/stores/tags/askForTag';

const {SevenDaysSubscription} = BenefitCodeType;

/** The server grants it once, and refuses whoever asks again for want of an answer. */
export const claimFreeWeek = () =>
  unlessDone(
    finished(done => context.benefits.actions.applyBenefitCode(SevenDaysSubscription, done)),
    () => askForTag(UserTagType.Subscription),
  );
