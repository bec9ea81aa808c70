import {isOwnId} from '@/api/adapters';

/** Whom an entry of the own feed is about; the server names the two members in either order. */
export const otherMemberOf = (entry: {'holder-id'?: string; 'user-id': string}): string =>
  String(
    entry['holder-id'] && !isOwnId(entry['holder-id']) ? entry['holder-id'] : entry['user-id'],
  );

/** With whom a message was exchanged. */
export const otherInDialog = (sender: string, recipient: string) =>
  String(isOwnId(sender) ? recipient : sender);
