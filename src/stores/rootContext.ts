import {createConfigModel} from './config/createConfigModel';
import {createContactsModel} from './contacts/createContactsModel';
import {defineContext} from './context';
import {createEmailAddressesModel} from './emailAddresses/createEmailAddressesModel';
import {createFeedModel} from './feed/createFeedModel';
import {createFiltersModel} from './filters/createFiltersModel';
import {createIdentityModel} from './identity/createIdentityModel';
import {createLikesModel} from './likes/createLikesModel';
import {createMessagesModel} from './messages/createMessagesModel';
import {createMyLikesModel} from './myLikes/createMyLikesModel';
import {createOrvelChatModel} from './orvelChat/createOrvelChatModel';
import {createProfileVisitorsModel} from './profileVisitors/createProfileVisitorsModel';
import {createShopModel} from './shop/createShopModel';
import {createStickersModel} from './stickers/createStickersModel';

/** Says how each model is made; called once, before anybody reads `context`. */
export const prepareContext = () =>
  defineContext({
    config: createConfigModel,
    emailAddresses: createEmailAddressesModel,
    identity: createIdentityModel,
    contacts: createContactsModel,
    feed: createFeedModel,
    filters: createFiltersModel,
    likes: createLikesModel,
    messages: createMessagesModel,
    myLikes: createMyLikesModel,
    orvelChat: createOrvelChatModel,
    profileVisitors: createProfileVisitorsModel,
    stickers: createStickersModel,
    shop: createShopModel,
  });
