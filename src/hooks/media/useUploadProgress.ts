import {context} from '@/stores/context';
import {useSelector} from '../useSelector';

/** Whole percent, null while nothing is sent. It changes often: read it where it is shown. */
export const useUploadProgress = () => useSelector(context.objectStorage.selectors, 'progress');
