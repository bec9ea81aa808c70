/*
 * Reads balances and products and reports payments, with the member's id in each address. Reads
 * reject an answer of the wrong kind, while the posts check only that no page came and are sent
 * once, so a lost answer leaves open whether the server has booked the payment.
 */
import {http} from '../http';
import {member, path} from '../path';
import type {ServerProduct} from '../records';

type Receipt = {
  amount: number;
  price: number;
  method: string;
  shop: string;
  sku: string;
  requisites: {signature?: string; receipt?: string};
  tags?: string[];
  'auto-refill'?: boolean;
};

type Exchange = {
  shop: string;
  receipt: string;
  method: string;
  meta: {reason?: string; appleTransactionId?: string};
};

/** Voziz, the in-app currency, and what is bought with money. */
export const credits = {
  accounts: (id: string) => ({
    balance: {
      get: () => http.get<{balance: number}>(path`/credits/accounts/${member(id)}/balance`),
    },
  }),
  mall: {
    credits: (id: string) => ({
      // A shop without products may answer with an empty list or an empty body; both pass.
      get: (shop: string) =>
        http.list<ServerProduct>(path`/credits/mall/${member(id)}/credits`, {query: {shop}}),
    }),
    receipts: (id: string) => ({
      post: (receipt: Receipt) =>
        http.post<{receipt?: string}>(path`/credits/mall/${member(id)}/receipts`, receipt),
    }),
    exchanges: (id: string) => ({
      // `ok` can be false in a fulfilled answer, so waiting for the promise alone does not show
      // that the exchange went through.
      post: (exchange: Exchange) =>
        http.post<{ok: boolean}>(path`/credits/mall/${member(id)}/exchanges`, exchange),
    }),
    transactions: (id: string) => ({
      /** Store transaction ids, joined by commas. */
      get: (query: {transactionsIds: string}) =>
        http.get<{transactions?: {isGranted: boolean}[]}>(
          path`/credits/mall/${member(id)}/apple/transactions`,
          {query},
        ),
    }),
  },
};
