/*
 * Announces a new like through `MemberNews`; a tap opens the list of likes and then hides the
 * banner. The list is prepared before navigating, through the shared active tab and reload
 * trigger.
 */
import {likesReloadTrigger} from '@/core/state';
import {createStyles, scaleSize} from '@/core/theme';
import {NavigationService} from '@/navigation/NavigationService';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';
import {LikesListTabs} from '@/stores/likes/likesState';
import type {ContentProps} from './contentProps';
import {MemberNews} from './MemberNews';

/** With the new like at the top. */
const openLikes = () => {
  const {store, actions} = context.likes;
  // Only the nearby-first order is switched; another active tab stays as it is.
  if (store.getState().activeTab === LikesListTabs.NearbyFirst) {
    actions.setActiveTab(LikesListTabs.NewFirst);
  }
  // The time serves as a fresh value for each tap.
  likesReloadTrigger.setReloadTrigger(Date.now());
  NavigationService.navigate('LikesTab', {});
};

export const LikeInApp = ({id, onReadyForDisplay, hide}: ContentProps & {id: string}) => (
  <MemberNews
    id={id}
    text={strings['like-in-app-message']}
    textStyle={styles.text}
    onReady={onReadyForDisplay}
    onPress={() => {
      openLikes();
      hide();
    }}
  />
);

const styles = createStyles({text: {lineHeight: scaleSize(18)}});
