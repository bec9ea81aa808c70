/*
 * Chooses between the chat itself and a modal that comes before it, from the price, the balance
 * and a stored flag.
 */
import {useCallback} from 'react';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {AppRoutes} from '@/navigation/routes';
import {useFlashMessageBenefitPackage, useVozizBalance} from './benefits';
import {useNavigation} from './navigation';

type FlashMessageTo = {userId: string; name?: string; isChatModal?: boolean};

/**
 * A failed read counts as not explained, so the member gets the modal instead of an error.
 */
const wasExplained = () =>
  Persistence.shared(PersistenceScopes.FlashMessages)
    .loadAsync(PersistenceKeys.FlashMessageModalDisplayedForUser)
    .then(Boolean, () => false);

/** Leads to a chat in which the first message goes to the top; what that is, is told once before. */
export const useFlashMessageAction = () => {
  const {price} = useFlashMessageBenefitPackage();
  const balance = useVozizBalance();
  const navigation = useNavigation();

  const goToChatWithFlashMessage = useCallback(
    async ({userId, name, isChatModal}: FlashMessageTo) => {
      // An unknown price counts as too high. At a price of 3, a balance of 3 is enough and 2 leads
      // to the modal, in which case the flag is not even read.
      const isAffordable = price !== undefined && balance >= price;
      if (isAffordable && (await wasExplained())) {
        navigation.navigate(AppRoutes.Chat, {
          id: userId,
          isFlashMessage: true,
          isModal: isChatModal,
        });
      } else {
        navigation.navigate(AppRoutes.SendFlashMessageModal, {id: userId, name, isChatModal});
      }
    },
    [price, balance, navigation],
  );
  return {goToChatWithFlashMessage};
};
