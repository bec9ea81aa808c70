import type {ComponentProps} from 'react';
import {Text as PlatformText} from 'react-native';

export type TextProps = ComponentProps<typeof PlatformText>;

/** Texts follow the system's font size up to here; beyond it the screens would fall apart. */
const LARGEST_FONT_SCALE = 1.4;

/** Every text of the application. */
export const Text = (props: TextProps) => (
  <PlatformText maxFontSizeMultiplier={LARGEST_FONT_SCALE} {...props} />
);
