/*
 * Serves the balance of Voziz and the way from a store purchase to credit. A client may first
 * register what the store gave it, receives a receipt text, and brings that to the exchange, which
 * does the crediting. The routes check the form of the input and leave products and receipts to
 * world.receipts.
 */
import {Type} from 'typebox';
import {Refusal} from '../errors';
import type {Area} from '../types';
import {productsOf, SHOPS, wareOf} from '../world/catalogue';

const Text = Type.String({minLength: 1});

/** The balance of Voziz, and purchases in the app stores. */
export const creditsRoutes: Area = (app, world) => {
  app.get('/credits/accounts/:me/balance', async request => ({balance: request.me.balance}));

  const OfShop = Type.Object({shop: Type.Enum(SHOPS)});
  app.get('/credits/mall/:me/credits', {schema: {querystring: OfShop}}, async request =>
    productsOf(world.receipts.products, request.query.shop),
  );

  app.get('/store/wares', {config: {open: true}}, async () => world.receipts.products.map(wareOf));

  const NewReceipt = Type.Object({
    sku: Text,
    requisites: Type.Object({receipt: Text, signature: Type.Optional(Type.String())}),
  });
  app.post('/credits/mall/:me/receipts', {schema: {body: NewReceipt}}, async request => {
    const {sku, requisites} = request.body;
    // Checked before registering, so no receipt is made out for a product that does not exist.
    if (!world.receipts.products.some(product => product.sku === sku)) {
      throw new Refusal(400, 'sku', 'This is not on sale.');
    }
    return {receipt: world.receipts.register(requisites.receipt, sku)};
  });

  const Exchange = Type.Object({
    shop: Type.Enum(SHOPS),
    receipt: Text,
    method: Text,
    meta: Type.Record(Type.String(), Type.Unknown()),
  });
  // A receipt that belongs to another member is answered with ok false and not with an error
  // status.
  app.post('/credits/mall/:me/exchanges', {schema: {body: Exchange}}, async request => ({
    ok: world.receipts.exchange(request.me, request.body),
  }));

  const Transactions = Type.Object({transactionsIds: Type.String()});
  app.get(
    '/credits/mall/:me/apple/transactions',
    {schema: {querystring: Transactions}},
    async request => ({
      transactions: request.query.transactionsIds
        .split(',')
        .filter(Boolean)
        .map(id => ({isGranted: world.receipts.isGranted(id)})),
    }),
  );
};
