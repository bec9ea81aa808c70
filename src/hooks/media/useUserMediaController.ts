import {ownMedia} from '@/services/ownMedia/ownMedia';

/**
 * How every screen changes the member's own photos and videos. The progress of an upload is in
 * `context.objectStorage`.
 */
export const useUserMediaController = () => ownMedia;
