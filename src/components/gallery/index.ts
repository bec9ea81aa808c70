export {GalleryControl} from './GalleryControl';
export {galleryHeaderBar} from './galleryHeaderBar';
export {PageCounter} from './PageCounter';
export {PhotoGalleryItem} from './PhotoGalleryItem';
export {useControls} from './useControls';
