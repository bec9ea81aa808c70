import type {createAIUserPreferencesModel} from './aiUserPreferences/createAIUserPreferencesModel';
import type {createBenefitsModel} from './benefits/createBenefitsModel';
import type {createBoostProfileModel} from './boostProfile/createBoostProfileModel';
import type {createConfigModel} from './config/createConfigModel';
import type {createConstantsModel} from './constants/createConstantsModel';
import type {createContactsModel} from './contacts/createContactsModel';
import type {createEmailAddressesModel} from './emailAddresses/createEmailAddressesModel';
import type {createFeedModel} from './feed/createFeedModel';
import type {createFiltersModel} from './filters/createFiltersModel';
import type {createIdentityModel} from './identity/createIdentityModel';
import type {createLikesModel} from './likes/createLikesModel';
import type {createMessagesModel} from './messages/createMessagesModel';
import type {createMyLikesModel} from './myLikes/createMyLikesModel';
import type {createObjectStorageModel} from './objectStorage/createObjectStorageModel';
import type {createOrvelChatModel} from './orvelChat/createOrvelChatModel';
import type {createProfileVisitorsModel} from './profileVisitors/createProfileVisitorsModel';
import type {createQuizModel} from './quiz/createQuizModel';
import type {createShopModel} from './shop/createShopModel';
import type {createStickersModel} from './stickers/createStickersModel';
import type {createUserModels} from './user/createUserModels';
import type {createUsersModel} from './users/createUsersModel';
import type {createWaitingListModel} from './waitingList/createWaitingListModel';

/**
 * Every domain model by its name. Only types are imported here, so that any store, service or
 * screen may import `context`; rootContext.ts says how each model is made.
 */
type Factories = {
  config: typeof createConfigModel;
  emailAddresses: typeof createEmailAddressesModel;
  identity: typeof createIdentityModel;
  contacts: typeof createContactsModel;
  feed: typeof createFeedModel;
  filters: typeof createFiltersModel;
  likes: typeof createLikesModel;
  messages: typeof createMessagesModel;
  myLikes: typeof createMyLikesModel;
  orvelChat: typeof createOrvelChatModel;
  profileVisitors: typeof createProfileVisitorsModel;
  stickers: typeof createStickersModel;
  shop: typeof createShopModel;
  aiUserPreferences: typeof createAIUserPreferencesModel;
  benefits: typeof createBenefitsModel;
  boostProfile: typeof createBoostProfileModel;
  constants: typeof createConstantsModel;
  objectStorage: typeof createObjectStorageModel;
  quiz: typeof createQuizModel;
  user: typeof createUserModels;
  users: typeof createUsersModel;
  waitingList: typeof createWaitingListModel;
};

export type RootContext = {readonly [K in keyof Factories]: ReturnType<Factories[K]>};

/** Each member is made at its first read and then stays. */
export const context = {} as RootContext;

const defineLazily = (target: object, name: string, make: () => unknown) =>
  Object.defineProperty(target, name, {
    configurable: true,
    enumerable: true,
    get: () => {
      const value = make();
      Object.defineProperty(target, name, {configurable: false, enumerable: true, value});
      return value;
    },
  });

export const defineContext = (factories: Factories) => {
  for (const [name, make] of Object.entries(factories)) {
    defineLazily(context, name, make);
  }
};
