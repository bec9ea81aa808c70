import {defineContext} from './context';
import {createIdentityModel} from './identity/createIdentityModel';
import {createShopModel} from './shop/createShopModel';

/** Says how each model is made; called once, before anybody reads `context`. */
export const prepareContext = () =>
  defineContext({
    identity: createIdentityModel,
    shop: createShopModel,
  });
