import type {Sitter} from '../media/drawFigure';
import {ageOf} from './records';
import type {World} from './World';

/** What has to be known of a member to draw them. */
export const sitterOf = (world: World, id: string): Sitter => {
  const {gender = 'fem', birthday} = world.members.get(id) ?? {};
  return {id, gender, age: birthday ? ageOf(birthday) : 30};
};
