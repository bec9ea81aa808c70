import {Redevu, RedevuEvents} from '@/analytics';
import {Filter} from '@/api/enumerations';
import type {EditorEvents} from '@/components/editor';
import {context} from '@/stores/context';

const eventsOf = (
  page: 'LookingFor' | 'RelationshipPreference' | 'RelationshipGoals' | 'Location' | 'Height',
): EditorEvents => ({
  showPage: RedevuEvents[`Filter${page}ShowPage`],
  clickBack: RedevuEvents[`Filter${page}ClickBack`],
  clickSave: RedevuEvents[`Filter${page}ClickSave`],
});

export const filterEditorEvents: Partial<Record<Filter, EditorEvents>> = {
  [Filter.LookingFor]: eventsOf('LookingFor'),
  [Filter.RelationshipPreference]: eventsOf('RelationshipPreference'),
  [Filter.RelationshipGoals]: eventsOf('RelationshipGoals'),
  // It reports its showing by itself, with the place.
  [Filter.Location]: {...eventsOf('Location'), showPage: undefined},
  [Filter.Height]: eventsOf('Height'),
};

/** What the change event calls each filter's previous and current value. */
const PARAMETERS = [
  [Filter.LookingFor, 'looking_for_prev', 'looking_for_now'],
  [Filter.Height, 'height_prev', 'height_now'],
  [Filter.Age, 'age_prev', 'age_now'],
  [Filter.Location, 'realm_prev', 'realm'],
  [Filter.RelationshipPreference, 'relationship_preference_prev', 'relationship_preference_now'],
  [Filter.RelationshipGoals, 'relationship_goals_prev', 'relationship_goals_now'],
  [Filter.RecentlyOnline, 'recently_online_prev', 'recently_online_now'],
  [Filter.MaxDistance, 'distance_prev', 'distance_now'],
] as const;

/** Call it before the server has answered: the saved filters are reported as the previous ones. */
export const logFiltersChangeToRedevu = (change: Partial<Record<Filter, unknown>>) => {
  const saved = context.filters.selectors.filters;
  const values = PARAMETERS.flatMap(([key, previous, current]) => [
    [previous, saved[key]],
    [current, change[key] ?? saved[key]],
  ]);
  Redevu.trackEventLazy(RedevuEvents.SerpFilterClickNext, Object.fromEntries(values));
};
