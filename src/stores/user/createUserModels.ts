import {createUserInterestsModel} from '../interests/createUserInterestsModel';
import {createMediaModel} from '../media/createMediaModel';
import {createUserPreferencesModel} from '../preferences/createUserPreferencesModel';
import {createUserProfileModel} from '../profile/createUserProfileModel';
import {createTagsModel} from '../tags/createTagsModel';

/** The five models of the signed-in member. */
export const createUserModels = () => ({
  profile: createUserProfileModel(),
  preferences: createUserPreferencesModel(),
  media: createMediaModel(),
  interests: createUserInterestsModel(),
  tags: createTagsModel(),
});
