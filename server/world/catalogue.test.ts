/*
 * Checks that `itemOfReceipt` finds the named item in each form of receipt, and falls back to the
 * smallest pack when nothing is named.
 */
import {itemOfReceipt} from './catalogue';

/**
 * The base64url alphabet has no dot, so the dots that join the parts below remain the only
 * separators.
 */
const inBase64 = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');

test.each([
  {when: 'plain text', receipt: 'x orvel.voziz.500', sku: 'orvel.voziz.500'},
  {
    when: 'a name that begins like another',
    receipt: 'orvel.premium.month.special.offer',
    sku: 'orvel.premium.month.special.offer',
  },
  {
    when: 'JSON within JSON',
    receipt: JSON.stringify({
      signature: 's',
      receipt: JSON.stringify({productId: 'orvel.voziz.100'}),
    }),
    sku: 'orvel.voziz.100',
  },
  {
    when: 'a signed transaction',
    receipt: [{alg: 'ES256'}, {productId: 'orvel.premium.week'}, 'sign'].map(inBase64).join('.'),
    sku: 'orvel.premium.week',
  },
  {when: 'a text that names nothing', receipt: 'receipt', sku: 'orvel.voziz.20'},
])('a receipt is read from $when', ({receipt, sku}) => {
  expect(itemOfReceipt(receipt).sku).toBe(sku);
});
