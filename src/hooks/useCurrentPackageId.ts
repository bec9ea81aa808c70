import {useState} from 'react';
import type {MallInvoice} from '@/services/purchases/catalogue/records';

/** The second one. */
export const INITIAL_PACKAGE_ID = 1;

/** A preselected product is known by the place that it was taken from. */
type Choice = {sku: string; initialId?: number};

/**
 * Which product of a shop's list is chosen. A package's id is only its place, and a fresh list with
 * more or less in it may come at any time: so the product is kept, and `currentPackageId` is the
 * place that it has in the newest list, or -1. What has gone gives way to the package at `initialId`,
 * unless the member had chosen it.
 */
export const useCurrentPackageId = (
  packages: {invoice: MallInvoice}[] | null | undefined,
  initialId = INITIAL_PACKAGE_ID,
) => {
  const [choice, setChoice] = useState<Choice>();
  const currentPackageId = packages
    ? packages.findIndex(({invoice}) => invoice.sku === choice?.sku)
    : initialId;

  const isMembersOwn = choice && choice.initialId === undefined;
  const initial = packages?.[initialId] ?? packages?.[INITIAL_PACKAGE_ID];
  if (initial && !isMembersOwn && (currentPackageId < 0 || choice?.initialId !== initialId)) {
    setChoice({sku: initial.invoice.sku, initialId});
  }

  /** The id is that of the list in which the member has pressed. */
  const setCurrentPackageId = (id: number) => {
    const chosen = packages?.[id];
    if (chosen) {
      setChoice({sku: chosen.invoice.sku});
    }
  };
  return {currentPackageId, setCurrentPackageId};
};
