/*
 * Lets a companion write to members through the world's dialogs: one greeting when companions are
 * opened to a member, then prepared answers. A counter for each pair of companion and member picks
 * the next answer, and it lives only as long as this object.
 */
import {UserTagType} from '@/api/enumerations';
import type {WorldMember} from './members';
import {COMPANION_GREETING, COMPANION_PHOTO, companionAnswer} from './smallTalk';
import type {World} from './World';

export const PERSONA = '2';
const PHOTO_PRICE = 20;

/** Veya, the AI companion that writes to everybody who has not switched companions off. */
export class Persona {
  private readonly answers = new Map<string, number>();

  constructor(private readonly world: World) {}

  /** Opens the companions to a member. */
  introduce(member: WorldMember) {
    this.world.setTag(member, UserTagType.AIAvailable);
    // The tag above is set in any case; only the greeting depends on the member's choice and on
    // there being no dialog yet.
    if (
      !member.tags.has(UserTagType.AIDisabled) &&
      !this.world.dialogs.isKnown(PERSONA, member.id)
    ) {
      this.world.dialogs.write(PERSONA, member.id, {
        text: COMPANION_GREETING,
        meta: {type: 'botMessage'},
      });
    }
  }

  /** Every third answer is a photo with a price. */
  answer(companion: WorldMember, member: WorldMember) {
    const pair = `${companion.id}:${member.id}`;
    const turn = this.answers.get(pair) ?? 0;
    this.answers.set(pair, turn + 1);
    // Turns count from 0, so 0 and 1 are text, 2 is a photo, and the next photo is turn 5.
    const isPhoto = turn % 3 === 2;
    this.world.dialogs.write(
      companion.id,
      member.id,
      isPhoto
        ? {
            text: COMPANION_PHOTO,
            reference: `photo-ai:/users/${companion.id}/photos/just-for-you-${turn}`,
            meta: {
              type: 'requestedPhoto',
              tariffication: {cost: PHOTO_PRICE, paid: false, 'blurred-without-subscription': true},
            },
          }
        : {text: companionAnswer(turn), meta: {type: 'botMessage'}},
    );
  }
}
