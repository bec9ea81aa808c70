/*
 * Offers a front and a back camera as constants, so every render gets the same objects.
 */
import {appInfo} from '../appInfo';
import type {CameraDevice} from './types';

type CameraDevices = {front?: CameraDevice; back?: CameraDevice};

const NONE: CameraDevices = {};
const BOTH: CameraDevices = {front: {position: 'front'}, back: {position: 'back'}};

/** A simulator has no camera. */
export const useCameraDevices = () => (appInfo.isSimulator ? NONE : BOTH);
