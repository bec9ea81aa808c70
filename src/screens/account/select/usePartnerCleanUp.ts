import {useEffect, useRef, useState} from 'react';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {useSelector} from '@/hooks/useSelector';
import type {DeletePartnerSheet} from '@/screens/partners/DeletePartnerActionSheet';
import {pendingCodes, removePartners} from '@/services/partners/removePartners';
import {context} from '@/stores/context';
import {usePartnersEntry} from '../usePartnersEntry';
import {SINGLE} from './choices';

/**
 * Who turns single loses their open invitations, and is asked about their partners. Only a press
 * does that: somebody who has just shared an invitation is still stored as single.
 */
export const usePartnerCleanUp = () => {
  const sheet = useRef<DeletePartnerSheet>(null);
  const [press, setPress] = useState<{id: string}>();
  const partners = useSelector(context.user.profile.selectors, 'partners');
  const {hasCodes} = usePartnersEntry();

  const cleanUp = useEffectEvent(() => {
    if (partners?.length) {
      sheet.current?.present({
        userIds: partners.map(({userId}) => userId),
        names: partners.map(({name}) => name ?? ''),
        allCodes: true,
        place: 'profile',
      });
      return;
    }
    removePartners({codes: pendingCodes()});
  });
  // Partners may load late. But they leave one by one, and that must not ask about the rest again.
  const hasPartners = Boolean(partners?.length);
  useEffect(() => {
    if (press?.id === SINGLE && hasCodes) {
      cleanUp();
    }
  }, [press, hasPartners, hasCodes]);

  return {sheet, onPress: (id: string) => setPress({id})};
};
