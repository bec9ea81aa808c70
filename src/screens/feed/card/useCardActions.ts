import {Redevu, RedevuEvents} from '@/analytics';
import type {User} from '@/api/adapters';
import {listPause} from '@/components/pressPause/createPressPause';
import {sparkOnSlide} from '@/core/state';
import {DisplayPlace} from '@/core/theme';
import {useNavigation} from '@/hooks/navigation';
import {useAreVisitsRecorded} from '@/hooks/useAreVisitsRecorded';
import {HomeTabsRoutes} from '@/navigation/routes';
import {context} from '@/stores/context';
import {getUserRealm} from '@/stores/feed/realms';
import {type CardSlide, isSpicySlide} from './cardSlides';

type Card = {user: User; cardIndex: number; slides: CardSlide[]; hasChatWithUser: boolean};

/** What follows from coming to rest on a slide, and from a tap on a photo. */
export const useCardActions = ({user, cardIndex, slides, hasChatWithUser}: Card) => {
  const navigation = useNavigation();
  const areVisitsRecorded = useAreVisitsRecorded();
  const aboutSlide = (index: number) => ({
    Holder_id: user.id,
    spicy: isSpicySlide(slides[index]),
    attractiveness: context.feed.store.getState().users[user.id]?.attractiveness,
  });

  return {
    reportSlide: (index: number) => {
      sparkOnSlide(user.id, isSpicySlide(slides[index]));
      if (areVisitsRecorded) {
        context.users.actions.examine(user.id);
      }
      Redevu.trackEvent(RedevuEvents.SerpCardClickNext, {
        ...aboutSlide(index),
        step: cardIndex,
        row: index,
        realm: getUserRealm(user.id),
      });
    },
    openGallery: listPause.unlessOn((index: number) => {
      // The second tap of a double tap comes while the gallery is still fading in.
      if (!navigation.isFocused()) {
        return;
      }
      navigation.navigate('FeedMediaGallery', {
        userId: user.id,
        basename: slides[index]?.photo?.basename,
        name: user.name ?? '',
        parentTab: HomeTabsRoutes.FeedTab,
        user,
        place: DisplayPlace.Feed,
        isInContacts: hasChatWithUser,
      });
      Redevu.trackEventLazy(RedevuEvents.SerpCardClickPhoto, {...aboutSlide(index), step: index});
    }),
  };
};
