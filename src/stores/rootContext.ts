import {createConfigModel} from './config/createConfigModel';
import {defineContext} from './context';
import {createIdentityModel} from './identity/createIdentityModel';
import {createShopModel} from './shop/createShopModel';

/** Says how each model is made; called once, before anybody reads `context`. */
export const prepareContext = () =>
  defineContext({
    config: createConfigModel,
    identity: createIdentityModel,
    shop: createShopModel,
  });
