/*
 * Checks which names and parameters from outside get through `navigateFromOutside`. A taken route
 * must reach `NavigationService.navigate` unchanged, and a refused one must leave it uncalled and
 * be reported exactly once.
 */
import {reportFailuresTo} from '@/core/guard';
import {NavigationService} from './NavigationService';
import {navigateFromOutside} from './navigateFromOutside';

test.each([
  {name: 'LikesTab', params: {}, opens: true},
  {name: 'BuyPremium', params: {reason: 'feed'}, opens: true},
  {name: 'Chat', params: {id: '5'}, opens: true},
  {name: 'DailyDropRules', params: {}, opens: true},
  {name: 'RegistrationQuiz', params: {}, opens: false},
  {name: 'Chat', params: {userId: '5'}, opens: false},
  {name: 'Chatt', params: {id: '5'}, opens: false},
  {name: 'constructor', params: {}, opens: false},
  {name: 'ResetPassword', params: {token: 'abc'}, opens: false},
] as {name: string; params: Record<string, string>; opens: boolean}[])(
  '$name with $params opens: $opens',
  ({name, params, opens}) => {
    // A repeated `spyOn` hands back the existing spy with the calls of earlier rows, so they are
    // cleared before this row counts its own.
    const navigate = jest.spyOn(NavigationService, 'navigate').mockClear();
    const report = jest.fn();
    reportFailuresTo(report);

    expect(navigateFromOutside(name, params)).toBe(opens);
    expect(navigate.mock.calls).toEqual(opens ? [[name, params]] : []);
    expect(report).toHaveBeenCalledTimes(opens ? 0 : 1);
  },
);
