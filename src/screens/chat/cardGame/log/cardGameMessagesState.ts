import {ignoreFailure} from '@/core/guard';
import {CardGameKeys, initialPersistence, Persistence, PersistenceScopes} from '@/core/persistence';

export type Opened = Record<string, boolean | undefined>;

const SCOPE = PersistenceScopes.CardGame;
const KEY = CardGameKeys.OpenedMessagesIds;

/** Several cards flip at once: all are written from this one record, none from what is stored. */
let opened: Opened | undefined;
const openedCards = () => (opened ??= {...initialPersistence.read(SCOPE, KEY)});

/** The cards that were turned face up on this device. */
export const cardGameMessagesState = {
  getMessageOpened: (messageId: number | string) => openedCards()[messageId] === true,
  setMessageOpened: (messageId: number | string) => {
    const cards = openedCards();
    if (!cards[messageId]) {
      cards[messageId] = true;
      Persistence.shared(SCOPE).storeAsync(KEY, cards).catch(ignoreFailure);
    }
  },
};
