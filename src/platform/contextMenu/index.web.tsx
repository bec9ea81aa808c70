import {useId} from 'react';
import {View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import {openPageDialog} from '../dialogs/pageDialog.web';
import type {ContextMenuProps} from './types';

/** Holding the view opens the menu beside it, and so does the mouse's other button. */
export const ContextMenu = ({items, style, onOpen, children}: ContextMenuProps) => {
  const id = useId();

  const open = () => {
    // A finger that is held counts as both.
    if (document.querySelector('.page-dialog.menu')) {
      return;
    }
    openPageDialog({
      kind: 'menu',
      anchor: document.getElementById(id)?.getBoundingClientRect(),
      choices: items.map(({title, icon, onSelect}) => ({
        text: title,
        // In a browser a picture is a record with its address.
        icon: (icon as unknown as {uri: string}).uri,
        choose: onSelect,
      })),
      dismiss: () => {},
    });
    onOpen();
  };
  const browserOnly = {onContextMenu: open};
  return (
    <GestureDetector gesture={Gesture.LongPress().runOnJS(true).onStart(open)} touchAction="pan-y">
      <View id={id} style={style} {...browserOnly}>
        {children}
      </View>
    </GestureDetector>
  );
};
