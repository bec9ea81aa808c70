import {popup} from '@/services/popups/popup';

export const showDailyDrop = popup('DailyDrop');
