import type {Page} from '@playwright/test';
import {expect, joinButton} from './harness';
import type {Step} from './questionnaireSteps';

/** Somebody who has just signed up. */
export const newcomer = {
  name: undefined,
  gender: undefined,
  birthday: undefined,
  height: undefined,
  preferences: {},
  photos: 0,
  tags: ['onboarding.granted', 'unapproved'],
};

export const expectStep = async (page: Page, {title, label}: Step) => {
  await expect(page.getByRole('heading', {name: title})).toBeVisible();
  if (label) {
    await expect(page.getByText(label, {exact: true})).toBeVisible();
  } else {
    await expect(page.getByText(/^\d+ of \d+$/)).toHaveCount(0);
  }
};

export const press = (page: Page, button: string) =>
  page.getByRole('button', {name: button, exact: true}).click();

/** Gives the answer without leaving the step. */
export const select = async (page: Page, {options = [], text}: Step) => {
  if (text) {
    await page.getByRole('textbox').fill(text);
  }
  for (const option of options) {
    await page
      .getByRole('radio', {name: option, exact: true})
      .or(page.getByRole('checkbox', {name: option, exact: true}))
      .click();
  }
};

export const answer = async (page: Page, step: Step) => {
  await select(page, step);
  await press(page, step.button ?? 'Next');
};

export const walk = async (page: Page, steps: Step[]) => {
  for (const step of steps) {
    await expectStep(page, step);
    await answer(page, step);
  }
};

/** Makes an account with a new address; the questionnaire follows. */
export const join = async (page: Page, email: string) => {
  await joinButton(page).click();
  await page.getByPlaceholder('Email').fill(email);
  await page.getByPlaceholder('Password').fill('a good one');
  await press(page, 'Continue');
};

/** What is not acknowledged by then goes out once more after the restart. */
export const restartOnceSaved = async (page: Page, chosen: string) => {
  const unsaved = () =>
    page.evaluate(() => localStorage.getItem('registration-quiz.quiz-unsaved-answers'));
  await expect.poll(unsaved).not.toContain(chosen);
  await page.reload();
};
