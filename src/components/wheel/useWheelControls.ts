import type {SnappingRow, UseWheelControls} from './useWheelControls.types';

export const snappingRow: SnappingRow = undefined;

const none = {};

export const useWheelControls: UseWheelControls = () => none;
