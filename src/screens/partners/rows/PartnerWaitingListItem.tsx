/*
 * Shows a pending invitation as a row that can be deleted but not opened. The cross removes the
 * invitation by its code without asking first, then records the click under an event chosen by
 * `place`.
 */
import {memo} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {LabelText} from '@/components/texts';
import {strings} from '@/resources/strings';
import {routeToStepNumber} from '@/screens/questionnaire/flow/stepEvents';
import {removePartners} from '@/services/partners/removePartners';
import type {PartnerPlace} from '../partnerPlace';
import {PartnerRow} from './PartnerRow';

const trackDelete = (place: PartnerPlace, code: string) => {
  if (place === 'onboarding') {
    const step = routeToStepNumber.AddNewPartner;
    Redevu.trackEvent(RedevuEvents.RegistrationAddPartnersClickDelete, {code, step});
  } else if (place === 'manage') {
    // What remains after this test is 'profile'; a value added to `PartnerPlace` would also fall
    // through to that branch.
    Redevu.trackEvent(RedevuEvents.ProfileManagePartnersClickDelete, {code});
  } else {
    Redevu.trackEvent(RedevuEvents.ProfileAddPartnersClickDelete, {code});
  }
};

/** An invitation that was shared and that nobody has accepted yet. */
export const PartnerWaitingListItem = memo(({code, place}: {code: string; place: PartnerPlace}) => (
  <PartnerRow
    deleteLabel="Delete the invitation"
    onDeletePress={() => {
      // The result is not awaited, so the click is recorded without waiting for the outcome.
      removePartners({codes: [code]});
      trackDelete(place, code);
    }}
  >
    <LabelText text={strings['add-new-partner-waiting-title']} />
  </PartnerRow>
));
