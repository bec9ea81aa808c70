import type {Page} from '@playwright/test';
import {flagForEverybody} from './flagForEverybody';

/** Whoever signs in on this device has written a review, so no like or message opens the prompt. */
export const skipReviewPrompt = (page: Page) =>
  flagForEverybody(page, 'rating.review-button-pressed');
