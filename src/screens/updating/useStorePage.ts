import {storePage} from '@/core/config/storePage';
import {useObservable} from '@/hooks/useObservable';

export const useStorePage = () => useObservable(() => storePage(), [], '');
