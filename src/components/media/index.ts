// Not the camera: `PhotoCaptureView` is for the screens that take photos.
export {ButtonWithUploadingProgress} from './ButtonWithUploadingProgress';
export {GalleryItem} from './GalleryItem';
export {GalleryItemEmpty} from './GalleryItemEmpty';
export {GalleryItemOptions} from './GalleryItemOptions';
export {
  containerPadding,
  itemSize,
  separatorWidth,
} from './galleryMetrics';
