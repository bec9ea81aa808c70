import type {ComponentType} from 'react';
import {type ConfigPaths, useConfigValues} from '@/hooks/configValues';

type Binding = {
  /** One more path, chosen where the component is drawn. */
  path?: string;
  /** What the value of `path`, or of the only path, is called. */
  propName?: string;
};

const pathsFrom = (
  parameters: ConfigPaths | string,
  defaultName: string,
  {path, propName = defaultName}: Binding,
): ConfigPaths => ({
  ...(typeof parameters === 'object' ? parameters : !path && {[propName]: parameters}),
  ...(path && {[propName]: path}),
});

/** Gives the component configuration values as props; they win over what the caller passes. */
const bindConfigValues = <Props extends object>(
  Component: ComponentType<Props>,
  parameters: ConfigPaths | string,
  defaultName = 'value',
) => {
  const WithConfigValue = (props: Partial<Props> & Binding) => {
    const values = useConfigValues(pathsFrom(parameters, defaultName, props));
    return <Component {...(props as Props)} {...values} />;
  };
  WithConfigValue.displayName = 'config.value';
  return WithConfigValue;
};

/** `withConfigValue({scopes: 'facebook.scopes'})(SomeButton)`; the paths are dotted. */
export const withConfigValue =
  (parameters: ConfigPaths | string) =>
  <Props extends object>(Component: ComponentType<Props>) =>
    bindConfigValues(Component, parameters);
