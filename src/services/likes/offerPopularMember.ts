import {visibleSource} from '@/components/cards/cardPhotos';
import {NavigationService} from '@/navigation/NavigationService';
import {context} from '@/stores/context';
import {getKnownMedia} from '@/stores/shared/knownMedia';
import {getKnownMember} from '@/stores/shared/knownMember';

/** Offers premium as the way to a popular member. */
export const offerPopularMember = (userId: string) => {
  const member = getKnownMember(userId);
  const photo = getKnownMedia(userId)?.thumbnailMedia;
  const hasChat = Boolean(context.contacts.store.getState().contacts.get(userId));
  NavigationService.navigate('ConnectWithPopularUsersModal', {
    name: member?.name ?? '',
    genderIdentity: member?.['gender-identity'],
    thumbnail: photo ? visibleSource(photo, 'source', hasChat) : undefined,
  });
};
