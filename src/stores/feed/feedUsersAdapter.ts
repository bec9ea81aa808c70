import {formatLocation, mediaAdapter, partnerAdapter, thumbnailOf} from '@/api/adapters';
import type {SearchArea} from '@/api/enumerations';
import type {ServerSearchItem} from '@/api/records';
import type {FeedUser} from './feedState';

export const feedUsersAdapter = (items: ServerSearchItem[], searchArea: SearchArea): FeedUser[] =>
  items.map(({media, partners, ...item}) => {
    const {userId, city, state, country} = item;
    const picture = thumbnailOf(media);
    return {
      ...item,
      id: userId,
      formattedLocation: formatLocation({city, state, country}),
      ...(media && {media: mediaAdapter(media)}),
      ...picture,
      partners: partners?.map(partnerAdapter),
      hasApprovedPhoto: Boolean(picture.thumbnail),
      userSearchArea: searchArea,
    };
  });
