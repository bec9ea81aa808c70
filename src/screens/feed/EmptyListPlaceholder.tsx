/*
 * Stands in for the cards when a search has found nobody: a gradient over the whole screen, with
 * `NobodyFound` and its way to the filters on top.
 */
import {useEffect} from 'react';
import {StyleSheet} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {GradientBackground} from '@/components/GradientBackground';
import {Resources} from '@/resources';
import {getSearchRealm} from '@/stores/feed/realms';
import {NobodyFound} from './NobodyFound';

export const EmptyListPlaceholder = () => {
  const {strings, images} = Resources;
  // Sent once per mount, with the realm as it is at that moment.
  useEffect(
    () => Redevu.trackEvent(RedevuEvents.SerpEmptyOutputShowpage, {realm: getSearchRealm()}),
    [],
  );
  return (
    <>
      <GradientBackground style={StyleSheet.absoluteFill} />
      <NobodyFound
        picture={images.feedNoResultFemale()}
        text={strings['feed-screen-no-results']}
        buttonTitle={strings['feed-screen-change-parameters']}
      />
    </>
  );
};
