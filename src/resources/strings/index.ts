import {UserGender} from '@/api/enumerations';
import enUS from './en-US.json';
import {formatString} from './formatString';
import {startStrings} from './startStrings';

/** Every text by its key; three keys hold lists. */
export type CommonStringsType = typeof enUS & typeof startStrings;

/** The keys that hold one text, for tables that choose among them. */
export type TextKey = {
  [Key in keyof CommonStringsType]: CommonStringsType[Key] extends string ? Key : never;
}[keyof CommonStringsType];

const genderName = (gender?: string | null) =>
  gender === UserGender.Male ? enUS.man : gender === UserGender.Female ? enUS.woman : '';

// Not a copy: this is part of the start, and copying so many texts takes milliseconds.
export const strings = Object.assign(enUS, startStrings, {formatString, genderName});
