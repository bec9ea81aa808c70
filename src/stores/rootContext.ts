import {createAIUserPreferencesModel} from './aiUserPreferences/createAIUserPreferencesModel';
import {createBenefitsModel} from './benefits/createBenefitsModel';
import {createBoostProfileModel} from './boostProfile/createBoostProfileModel';
import {createConfigModel} from './config/createConfigModel';
import {createConstantsModel} from './constants/createConstantsModel';
import {createContactsModel} from './contacts/createContactsModel';
import {defineContext} from './context';
import {createEmailAddressesModel} from './emailAddresses/createEmailAddressesModel';
import {createFeedModel} from './feed/createFeedModel';
import {createFiltersModel} from './filters/createFiltersModel';
import {createIdentityModel} from './identity/createIdentityModel';
import {createLikesModel} from './likes/createLikesModel';
import {createMessagesModel} from './messages/createMessagesModel';
import {createMyLikesModel} from './myLikes/createMyLikesModel';
import {createObjectStorageModel} from './objectStorage/createObjectStorageModel';
import {createOrvelChatModel} from './orvelChat/createOrvelChatModel';
import {createProfileVisitorsModel} from './profileVisitors/createProfileVisitorsModel';
import {createQuizModel} from './quiz/createQuizModel';
import {createShopModel} from './shop/createShopModel';
import {createStickersModel} from './stickers/createStickersModel';
import {createUserModels} from './user/createUserModels';
import {createUsersModel} from './users/createUsersModel';
import {createWaitingListModel} from './waitingList/createWaitingListModel';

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
    aiUserPreferences: createAIUserPreferencesModel,
    benefits: createBenefitsModel,
    boostProfile: createBoostProfileModel,
    constants: createConstantsModel,
    objectStorage: createObjectStorageModel,
    quiz: createQuizModel,
    user: createUserModels,
    users: createUsersModel,
    waitingList: createWaitingListModel,
  });
