import {safetyJsonParse} from '@/core/persistence/safetyJsonParse';
import {operatingSystem} from '../device';
import {showActionSheet, showAlert} from '../dialogs';
import type {StoreSettings} from './playedProducts';
import {type Charge, playStore, SHEET_ANSWERS} from './playStore';
import type {Billing} from './types';

export type {StoreProduct, StorePurchase} from './types';

const system = operatingSystem();
const CHARGES = `store.charges.${system}`;

/** The stand-in server stocks the store; `store.settings` in the local storage changes it. */
export const billing: Billing = playStore({
  system,
  wares: async () => {
    const response = await fetch('/store/wares');
    if (!response.ok) {
      throw new Error('The store is not available');
    }
    return response.json();
  },
  settings: () => safetyJsonParse<StoreSettings>(localStorage.getItem('store.settings')) ?? {},
  charges: {
    read: () => safetyJsonParse<Charge[]>(localStorage.getItem(CHARGES)) ?? [],
    write: charges => localStorage.setItem(CHARGES, JSON.stringify(charges)),
  },
  showSheet: ({sku, title, price}) =>
    new Promise(answer =>
      showActionSheet(
        {
          title: 'Store',
          message: `${title} (${sku})\n${price}`,
          options: [...SHEET_ANSWERS],
          cancelIndex: SHEET_ANSWERS.indexOf('Cancel'),
        },
        index => answer(SHEET_ANSWERS[index] ?? 'Cancel'),
      ),
    ),
  showOwned: title => showAlert('Store', `You already own this item: ${title}`),
});
