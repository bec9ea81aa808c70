import {valueHolder} from '@/core/state';
import {deviceHeight, deviceWidth} from '@/core/theme';
import {useSelector} from '@/hooks/useSelector';

export const CARD_WIDTH = deviceWidth;

/**
 * The feed measures itself and sets this. Whether Android's window counts the status bar differs
 * from phone to phone, and cards that are a little off drift further with every page.
 */
export const cardSize = valueHolder('height', deviceHeight, {isOfDevice: true});

export const useCardHeight = () => useSelector(cardSize, 'height');
