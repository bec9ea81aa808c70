/*
 * Chooses packs that give at least the wanted number of credits, and can add an invoice with a
 * forced payment method to an additional pack.
 */
import type {StockEntry} from './records';

export const filterAcceptablePackages = (stock: StockEntry[], amount: number) =>
  stock.filter(([pack]) => pack.creditsAmount >= amount);

const byAmount = ([a]: StockEntry, [b]: StockEntry) => a.creditsAmount - b.creditsAmount;

/**
 * Sorts a copy, since sort would reorder the caller's stock.
 */
const findInvoiceWithMaxCreditsAmount = (stock: StockEntry[], method: string) =>
  [...stock]
    .sort((a, b) => byAmount(b, a))
    .flatMap(([, invoices]) => invoices)
    .find(invoice => invoice.method === method);

/** For a need that no usual pack meets: the smallest additional one that does, else all of them. */
export const selectAdditional = (
  {usual, additional}: Record<'usual' | 'additional', StockEntry[]>,
  amount: number,
  forcedMethod?: string | null,
): StockEntry[] => {
  const [smallest] = filterAcceptablePackages(additional, amount).sort(byAmount);
  if (!smallest) {
    return additional;
  }
  const [pack, invoices] = smallest;
  // Needed only if the pack lacks the method. With usual packs of 20 and 100, the invoice comes
  // from 100 if it has the method, else from 20.
  const forced =
    forcedMethod &&
    !invoices.some(({method}) => method === forcedMethod) &&
    findInvoiceWithMaxCreditsAmount(usual, forcedMethod);
  return [forced ? [pack, [...invoices, forced]] : smallest];
};
