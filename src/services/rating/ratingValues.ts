import {Persistence, PersistenceScopes} from '@/core/persistence';
import {getUserId} from '@/stores/identity/getUserId';

/** Of who is signed in now: take it before a wait, so that nothing is noted for the next member. */
export const ratingValues = () => Persistence.shared(PersistenceScopes.Rating, getUserId());
