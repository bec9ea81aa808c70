import {byValue, defineModel, Flux, selectorsOf} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {type ConstantsState, initialConstantsState} from './constantsState';
import {createConstantsActions} from './createConstantsActions';

const withChange = (state: ConstantsState, change: Partial<ConstantsState> | undefined) =>
  change ?? state;

export const ConstantsModel = defineModel({
  name: 'constants',
  state: initialConstantsState,
  actions: createConstantsActions,
  on: {
    fetchStopWords: withChange,
    fetchDialogStopWords: withChange,
    fetchCountriesDict: withChange,
    fetchInterestsDict: withChange,
  },
  onCreated: ({store}) =>
    store.listen(state => {
      Persistence.shared(PersistenceScopes.Constants)
        .storeAsync(PersistenceKeys.Constants, state)
        .catch(logFailure('Storing the constants'));
    }),
});

/** Word lists and dictionaries of the server that rarely change. */
export const createConstantsModel = () => {
  const {store, actions} = Flux.shared().get(ConstantsModel);
  const selectors = selectorsOf(store, {
    stopWords: byValue(state => state.stopWords),
    dialogStopWords: byValue(state => state.dialogStopWords),
    countriesDict: state => state.countriesDict,
    interestsDict: state => state.interestsDict,
  });
  return {store, actions, selectors};
};
