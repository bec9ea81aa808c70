import {useEffect, useState} from 'react';
import {Keyboard} from 'react-native';
import {distinctUntilChanged} from 'rxjs';
import {afterInteractions} from '@/core/afterInteractions';
import {logFailure} from '@/core/guard';
import {
  DeviceSettingsKeys,
  initialPersistence,
  Persistence,
  PersistenceScopes,
} from '@/core/persistence';
import {valueHolder} from '@/core/state';
import {isAndroid} from '@/platform/device';
import {systemKeyboard} from '@/platform/keyboard';
import {useObservable} from './useObservable';

const USUAL_HEIGHT = 346;
const SMALLEST_HEIGHT = 100;

/** The height of the last keyboard shown since the start; hiding it changes nothing. */
const lastKeyboard = valueHolder('height', 0, {isOfDevice: true});

let startHeight: number | null | undefined;
/** What was stored before this run; read before the first keyboard of this run is stored. */
const heightAtStart = () => {
  if (startHeight === undefined) {
    startHeight =
      initialPersistence.read(
        PersistenceScopes.DeviceSettings,
        DeviceSettingsKeys.KeyboardHeight,
      ) ?? null;
  }
  return startHeight;
};

const remember = (height: number) => {
  heightAtStart();
  lastKeyboard.setHeight(height);
  Persistence.shared(PersistenceScopes.DeviceSettings)
    .storeAsync(DeviceSettingsKeys.KeyboardHeight, height)
    .catch(logFailure("Storing the keyboard's height"));
};

/** The keyboard's height, 0 while it is hidden. Each height shown is remembered. */
export const useKeyboard = () => {
  const [height, setHeight] = useState(0);
  useEffect(
    () =>
      systemKeyboard.onHeightChange(shown => {
        setHeight(shown);
        if (shown) {
          remember(shown);
        }
      }),
    [],
  );
  return height;
};

/** A stored height that no keyboard has spoils the whole run; the next one starts from the last. */
export const likelyHeight = (stored: number | null | undefined, last: number) =>
  stored && stored < SMALLEST_HEIGHT ? USUAL_HEIGHT : last || stored || USUAL_HEIGHT;

/** The height that the keyboard will most likely have, for panels that take its place. */
export const useSavedKeyboardHeight = () => {
  const last = useObservable(
    () => lastKeyboard.height$.pipe(distinctUntilChanged()),
    [],
    lastKeyboard.height,
  );
  return likelyHeight(heightAtStart(), last);
};

/** On iOS a field keeps its focus when the member drags the keyboard away; this takes it. */
export const useKeyboardDismisser = () => {
  useEffect(() => {
    if (isAndroid) {
      return;
    }
    let isMounted = true;
    let stop = () => {};
    afterInteractions(() => {
      if (isMounted) {
        const subscription = Keyboard.addListener('keyboardDidHide', Keyboard.dismiss);
        stop = () => subscription.remove();
      }
    });
    return () => {
      isMounted = false;
      stop();
    };
  }, []);
};
