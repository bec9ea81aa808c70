import {filter, firstValueFrom} from 'rxjs';
import {LoadState} from '@/api/enumerations';
import {untilMemberLeaves} from '@/core/flux';
import {checkIfTextContainsStopPhrase} from '@/core/utilities/stopWords';
import type {ConstantsState} from '../constants/constantsState';
import {context} from '../context';

const isLoading = (state: ConstantsState) => state.dialogStopWordsLoadState === LoadState.Pending;

/** Until they are, no text can be checked. Those of an earlier start will do. */
export const areStopPhrasesKnown = () => {
  const {dialogStopWords, dialogStopWordsLoadState} = context.constants.store.getState();
  return dialogStopWords.length > 0 || dialogStopWordsLoadState === LoadState.Fulfilled;
};

/** Ends with the next answer, good or bad. All wait for the same one, so texts keep their order. */
export const loadStopPhrases = async () => {
  const {store, actions} = context.constants;
  if (!isLoading(store.getState())) {
    actions.fetchDialogStopWords();
  }
  const answered$ = store.rxState().pipe(
    filter(state => !isLoading(state)),
    untilMemberLeaves(),
  );
  await firstValueFrom(answered$, {defaultValue: undefined});
};

export const hasStopPhrase = (text: string) =>
  checkIfTextContainsStopPhrase(text, context.constants.selectors.dialogStopWords);
