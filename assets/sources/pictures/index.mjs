import * as benefits from './benefits.mjs';
import * as brand from './brand.mjs';
import * as camera from './camera.mjs';
import * as chat from './chat.mjs';
import * as community from './community.mjs';
import * as controls from './controls.mjs';
import * as draw from './draw.mjs';
import * as game from './game.mjs';
import * as members from './members.mjs';
import * as offers from './offers.mjs';
import * as onboarding from './onboarding.mjs';
import * as permissions from './permissions.mjs';

/** Every picture by its file's name, without the extension. */
export const pictures = Object.assign(
  {},
  ...[benefits, brand, camera, chat, community, controls, draw, game, members, offers, onboarding, permissions]
    .flatMap(group => Object.values(group))
    .filter(group => typeof group === 'object'),
);
