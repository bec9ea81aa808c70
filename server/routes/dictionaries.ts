/*
 * Answers with ready-made lists that do not depend on who asks.
 */
import {builtInFiltersConfig} from '@/stores/filters/builtInFiltersConfig';
import {builtInQuizQuestions} from '@/stores/quiz/builtInQuestions';
import {INTERESTS} from '@/stores/quiz/interests';
import {countryNames} from '../data/countries';
import type {Area} from '../types';

/** Texts that the application asks for: countries, interests, questions and filter options. */
export const dictionariesRoutes: Area = app => {
  // Built once, when the routes are registered, so that all requests share one list.
  const countries = countryNames();
  app.get('/dict/countries', {config: {open: true}}, async () => countries);

  app.get('/dict/interests', {config: {open: true}}, async () => INTERESTS);

  // Both paths answer with the same questions, so a change to them shows in both.
  for (const url of ['/quiz/onboarding/config', '/quiz/onboarding/config/students']) {
    app.get(url, async () => builtInQuizQuestions);
  }

  app.get('/users/search-filters/config/orvel/v1', async () => builtInFiltersConfig);
};
