import type {ClientConfig} from '@/core/config';

/**
 * The configuration as it was loaded, empty before that. Conditional values stand in it unresolved:
 * read through `ConfigResolver` what may be one.
 */
export type ConfigState = Partial<ClientConfig> & {[key: string]: unknown};

type Entry = {key: string; value: unknown};

export const withEndpoint = (state: ConfigState, {key, value}: Entry): ConfigState => ({
  endpoints: {...state.endpoints, [key]: value} as ClientConfig['endpoints'],
});

export const withFeature = (state: ConfigState, {key, value}: Entry): ConfigState => ({
  features: {...state.features, [key]: value} as ClientConfig['features'],
});
