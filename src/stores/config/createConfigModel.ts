import {isConfigLoaded$} from '@/core/config/isConfigLoaded';
import {type Dispatch, defineModel, Flux} from '@/core/flux';
import {type ConfigState, withEndpoint, withFeature} from './configState';

const entry =
  (key: string, value: unknown) => (dispatch: Dispatch<{key: string; value: unknown}>) =>
    dispatch({key, value});

export const ConfigModel = defineModel({
  name: 'config/product',
  state: (): ConfigState => ({}),
  actions: () => ({
    set: (config: ConfigState) => (dispatch: Dispatch<ConfigState>) => dispatch(config),
    setHost: (host: string) => (dispatch: Dispatch<string>) => dispatch(host),
    setEndpoint: entry,
    setFeature: entry,
    setOne: entry,
  }),
  on: {
    set: (_state: ConfigState, config) => config,
    setHost: (_state: ConfigState, host) => ({host}),
    setEndpoint: withEndpoint,
    setFeature: withFeature,
    setOne: (_state: ConfigState, {key, value}) => ({[key]: value}),
  },
  onCreated: ({store, actions}) => store.bindAction(actions.set, () => isConfigLoaded$.next(true)),
});

/** The configuration tree. */
export const createConfigModel = () => Flux.shared().get(ConfigModel);
