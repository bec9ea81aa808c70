import {type ImageStyle, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {type AppTheme, appTheme, type ThemeToken} from './appTheme';

/** A style that any view, text or image takes. */
export type Style = ViewStyle & TextStyle & ImageStyle;

type Themed<S> = {[K in keyof S]?: S[K] | ThemeToken};
type Sheet<Name extends string> = Record<
  Name,
  Themed<ViewStyle> | Themed<TextStyle> | Themed<ImageStyle>
>;

const resolveValue = (value: unknown, name: string): unknown => {
  if (typeof value !== 'string' || !value.startsWith('$')) {
    return value;
  }
  if (__DEV__ && !(value in appTheme)) {
    throw new Error(`The style "${name}" names "${value}", which is not in the theme.`);
  }
  return appTheme[value as ThemeToken];
};

/**
 * Makes a style sheet in which "$token" stands for the theme's value. To compute with tokens, pass
 * a function: `createStyles($ => ({bar: {height: $.$navigationHeaderButtonSize / 2}}))`.
 */
export const createStyles = <Name extends string>(
  sheet: Sheet<Name> | ((theme: AppTheme) => Sheet<Name>),
): Record<Name, Style> => {
  const styles = typeof sheet === 'function' ? sheet(appTheme) : sheet;
  const resolved = Object.entries(styles).map(([name, style]) => [
    name,
    Object.fromEntries(
      Object.entries(style as object).map(([key, value]) => [key, resolveValue(value, name)]),
    ),
  ]);
  return StyleSheet.create(Object.fromEntries(resolved));
};
