import type {User} from '@/api/adapters';
import {useMemberMedia} from '@/hooks/useMemberMedia';
import {cardSlides} from './cardSlides';

/** The slides of a member's card, which are also the pages of its gallery. */
export const usePrepareMedia = (user: User) => cardSlides(user, useMemberMedia(user.id, 'feed'));
