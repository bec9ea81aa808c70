export {GalleryControl} from './GalleryControl';
export {galleryButtonsBottom, galleryHeaderBar} from './galleryLayout';
export {PageCounter} from './PageCounter';
export {PhotoGalleryItem} from './PhotoGalleryItem';
export {useControls} from './useControls';
