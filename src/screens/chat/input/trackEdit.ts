import {Redevu, type RedevuEvents} from '@/analytics';
import {chatParams} from '../helpers/trackToRedevu';

export const trackEdit = (event: RedevuEvents, userId: string) =>
  Redevu.trackEvent(event, {...chatParams(userId), type: 'text'});
