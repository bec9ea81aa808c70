import type {Page} from '@playwright/test';
import {flagForEverybody} from './flagForEverybody';

/** Whoever signs in on this device has seen premium at its full price, so it covers no feed. */
export const skipFullPrice = (page: Page) =>
  flagForEverybody(page, 'offers.buy-premium-full-displayed');
