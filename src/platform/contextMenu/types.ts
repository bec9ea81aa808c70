import type {ReactNode} from 'react';
import type {ImageRequireSource, StyleProp, ViewStyle} from 'react-native';

export type ContextMenuItem = {title: string; icon: ImageRequireSource; onSelect: () => void};

/** The menu that an iPhone opens on a view that is held. Android has none. */
export type ContextMenuProps = {
  items: ContextMenuItem[];
  /** Of the view while it is lifted. */
  cornerRadius: number;
  style?: StyleProp<ViewStyle>;
  onOpen: () => void;
  children: ReactNode;
};
