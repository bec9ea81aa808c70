import {formatApiDateToLocal} from '@/core/utilities/apiDates';

/** "05.17.1990". The digits as they are stored: west of Greenwich that moment is the day before. */
export const birthdayValue = (birthday: string | undefined) => {
  const [year, month, day] = formatApiDateToLocal(birthday)?.split('-') ?? [];
  return year ? `${month}.${day}.${year}` : '';
};

/** In the dictionary's order; what it lacks is left out. */
export const appliedTexts = (
  dictionary: Record<string, string> = {},
  applied?: string | boolean | readonly string[] | null,
) => {
  const ids = [applied ?? []].flat().map(String);
  return Object.entries(dictionary).flatMap(([id, text]) => (ids.includes(id) ? text : []));
};
