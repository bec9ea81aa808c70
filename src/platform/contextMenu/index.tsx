import {requireNativeView} from 'expo';
import {Image, type NativeSyntheticEvent, Platform, View} from 'react-native';
import type {ContextMenuProps} from './types';

type NativeMenuProps = Omit<ContextMenuProps, 'items'> & {
  items: {title: string; icon?: string}[];
  onChoose: (event: NativeSyntheticEvent<{index: number}>) => void;
};

/** modules/context-menu */
const NativeMenu =
  Platform.OS === 'ios' ? requireNativeView<NativeMenuProps>('ContextMenu') : undefined;

export const ContextMenu = ({items, ...props}: ContextMenuProps) =>
  NativeMenu ? (
    <NativeMenu
      {...props}
      items={items.map(({title, icon}) => ({title, icon: Image.resolveAssetSource(icon)?.uri}))}
      onChoose={({nativeEvent: {index}}) => items[index]?.onSelect()}
    />
  ) : (
    <View style={props.style}>{props.children}</View>
  );
