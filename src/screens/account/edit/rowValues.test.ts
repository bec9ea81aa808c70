import {partnerDict} from '@/stores/profile/dictionaries';
import {appliedTexts} from './rowValues';

const dictionary = {top: 'Top', switch: 'Switch'};

test.each([
  {dictionary, applied: ['switch', 'unknown', 'top'], texts: ['Top', 'Switch']},
  {dictionary, applied: 'switch', texts: ['Switch']},
  {dictionary, applied: 'topless', texts: []},
  {dictionary: partnerDict, applied: false, texts: ['Single']},
  {dictionary: partnerDict, applied: undefined, texts: []},
])('$applied reads $texts', ({dictionary, applied, texts}) => {
  expect(appliedTexts(dictionary, applied)).toEqual(texts);
});
