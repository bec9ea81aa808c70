import {formatLocation, mediaAdapter, partnerAdapter, thumbnailOf} from '@/api/adapters';
import type {SearchArea} from '@/api/enumerations';
import type {ServerSearchItem} from '@/api/records';
import {context} from '../context';
import type {FeedUser} from './feedState';

/** Also remembers whom the member liked earlier, so that the cards show it. */
export const feedUsersAdapter = (items: ServerSearchItem[], searchArea: SearchArea): FeedUser[] =>
  items.map(({media, partners, ...item}) => {
    const {userId, city, state, country} = item;
    if (item.iLiked) {
      context.myLikes.actions.addLikedUser({userId});
    }
    const picture = thumbnailOf(media);
    return {
      ...item,
      id: userId,
      formattedLocation: formatLocation({city, state, country}),
      ...(media && {media: media.map(mediaAdapter)}),
      ...picture,
      partners: partners?.map(partnerAdapter),
      hasApprovedPhoto: Boolean(picture.thumbnail),
      userSearchArea: searchArea,
    };
  });
