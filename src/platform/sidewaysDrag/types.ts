import type {RefObject} from 'react';
import type {View} from 'react-native';

/**
 * Keeps sideways drags in a view for its own gesture, whatever lies inside. `wasDragged` tells
 * whether the last touch became a drag, which is then no press.
 */
export type UseSidewaysDrag = (view: RefObject<View | null>, wasDragged: () => boolean) => void;
