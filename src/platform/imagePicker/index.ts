import type {
  CameraType,
  ImagePickerAsset,
  ImagePickerOptions,
  ImagePickerResult,
  MediaType,
} from 'expo-image-picker';
import {imageResizer} from '../imageResizer';
import type {ImagePicker, PickedAsset, PickerOptions, PickerResponse} from './types';

export type {PickableMedia, PickedAsset, PickerOptions, PickerResponse} from './types';

const KINDS: Record<PickerOptions['mediaType'], MediaType[]> = {
  photo: ['images'],
  video: ['videos'],
  mixed: ['images', 'videos'],
};

const toAsset = async (asset: ImagePickerAsset, options: PickerOptions): Promise<PickedAsset> => {
  const {uri, fileName, mimeType, fileSize, width, height, duration} = asset;
  // The library picks in full size only.
  const isLarge = width > options.maxWidth || height > options.maxHeight;
  if (asset.type !== 'video' && isLarge) {
    const {name, ...resized} = await imageResizer.resize(uri, options);
    return {...resized, fileName: name, type: 'image/jpeg'};
  }
  return {
    uri,
    fileName: fileName ?? undefined,
    type: mimeType,
    fileSize,
    width,
    height,
    duration: duration ? duration / 1000 : undefined,
  };
};

type Launch = (options: ImagePickerOptions) => Promise<ImagePickerResult>;

const open = async (launch: Launch, options: PickerOptions): Promise<PickerResponse> => {
  const {canceled, assets} = await launch({
    mediaTypes: KINDS[options.mediaType],
    quality: options.quality,
    cameraType: options.cameraType as CameraType | undefined,
    videoMaxDuration: options.durationLimit,
  });
  return canceled
    ? {didCancel: true}
    : {assets: await Promise.all(assets.map(asset => toAsset(asset, options)))};
};

export const imagePicker: ImagePicker = {
  launchCamera: async options =>
    open((await import('expo-image-picker')).launchCameraAsync, options),
  launchImageLibrary: async options =>
    open((await import('expo-image-picker')).launchImageLibraryAsync, options),
};
