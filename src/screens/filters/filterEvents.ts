import {Redevu, RedevuEvents} from '@/analytics';
import {Filter} from '@/api/enumerations';
import {context} from '@/stores/context';

type EventTable = Partial<Record<Filter, RedevuEvents>>;

const eventsOf = (kind: 'ShowPage' | 'ClickBack' | 'ClickSave'): EventTable => ({
  [Filter.LookingFor]: RedevuEvents[`FilterLookingFor${kind}`],
  [Filter.RelationshipPreference]: RedevuEvents[`FilterRelationshipPreference${kind}`],
  [Filter.RelationshipGoals]: RedevuEvents[`FilterRelationshipGoals${kind}`],
  [Filter.Location]: RedevuEvents[`FilterLocation${kind}`],
  [Filter.Height]: RedevuEvents[`FilterHeight${kind}`],
});

export const filterToShowPageEvent = eventsOf('ShowPage');
export const filterToClickBackEvent = eventsOf('ClickBack');
export const filterToClickSaveEvent = eventsOf('ClickSave');

export const trackEditorEvent = (table: EventTable, type: Filter) => {
  const event = table[type];
  if (event) {
    Redevu.trackEvent(event);
  }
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
