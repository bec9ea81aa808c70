import {useState} from 'react';
import type {MallInvoice} from '@/services/purchases/catalogue/records';

/** The second one. */
const USUAL_PLACE = 1;

/**
 * Which product of a shop's list is chosen, with the invoice and price of the newest list. A fresh
 * list may come at any time and hold more or less than the one that was tapped: a product that has
 * gone gives way to the usual one, and to none when the member had chosen it.
 */
export const useProductChoice = <Option extends {invoice: MallInvoice}>(
  options: Option[] | null | undefined,
  usualPlace = USUAL_PLACE,
) => {
  const [choice, setChoice] = useState<{sku: string; isMembers: boolean}>();
  const selected = options?.find(({invoice}) => invoice.sku === choice?.sku);

  /** Never replaces what the member has chosen. */
  const preselect = (option?: Option) => {
    if (option && !choice?.isMembers) {
      setChoice({sku: option.invoice.sku, isMembers: false});
    }
  };
  if (!selected) {
    preselect(options?.[usualPlace]);
  }

  const select = ({invoice}: Option) => setChoice({sku: invoice.sku, isMembers: true});
  return {selected, preselect, select};
};
