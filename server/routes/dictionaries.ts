import {countryNames} from '../data/countries';
import {INTERESTS} from '../data/interests';
import {FILTERS_CONFIG, QUESTIONS} from '../data/questionnaire';
import type {Area} from '../types';

/** Texts that the application asks for: countries, interests, questions and filter options. */
export const dictionariesRoutes: Area = app => {
  const countries = countryNames();
  app.get('/dict/countries', {config: {open: true}}, async () => countries);

  app.get('/dict/interests', {config: {open: true}}, async () => INTERESTS);

  for (const url of ['/quiz/onboarding/config', '/quiz/onboarding/config/students']) {
    app.get(url, async () => ({questions: QUESTIONS}));
  }

  app.get('/users/search-filters/config/orvel/v1', async () => FILTERS_CONFIG);
};
