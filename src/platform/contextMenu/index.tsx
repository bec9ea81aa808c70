/*
 * Wraps its children in the native menu on iOS and in a plain view elsewhere, where `items` and
 * `onOpen` go unused. Titles and icon addresses go to the native side; an index comes back and
 * picks the `onSelect` to run.
 */
import {requireNativeView} from 'expo';
import {useRef} from 'react';
import {Image, type NativeSyntheticEvent, Platform, View} from 'react-native';
import type {ContextMenuProps} from './types';

/**
 * Functions stay behind in script, so both lists must keep the same order.
 */
type NativeMenuProps = Omit<ContextMenuProps, 'items'> & {
  items: {title: string; icon?: string}[];
  onChoose: (event: NativeSyntheticEvent<{index: number}>) => void;
};

/** modules/context-menu */
const NativeMenu =
  Platform.OS === 'ios' ? requireNativeView<NativeMenuProps>('ContextMenu') : undefined;

export const ContextMenu = ({items, onOpen, ...props}: ContextMenuProps) => {
  // A list may give this view to another row while the menu is open.
  const offered = useRef(items);
  return NativeMenu ? (
    <NativeMenu
      {...props}
      items={items.map(({title, icon}) => ({title, icon: Image.resolveAssetSource(icon)?.uri}))}
      onOpen={() => {
        offered.current = items;
        onOpen();
      }}
      onChoose={({nativeEvent: {index}}) => offered.current[index]?.onSelect()}
    />
  ) : (
    <View style={props.style}>{props.children}</View>
  );
};
