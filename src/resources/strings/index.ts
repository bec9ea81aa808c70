import {UserGender} from '@/api/enumerations';
import enUS from './en-US.json';
import {formatString} from './formatString';

/** Every text by its key; three keys hold lists. */
export type CommonStringsType = typeof enUS;

/** The keys that hold one text, for tables that choose among them. */
export type TextKey = {
  [Key in keyof CommonStringsType]: CommonStringsType[Key] extends string ? Key : never;
}[keyof CommonStringsType];

const genderName = (gender?: string | null) =>
  gender === UserGender.Male ? enUS.man : gender === UserGender.Female ? enUS.woman : '';

export const strings = {...enUS, formatString, genderName};
