/** Events as Firebase Analytics knows them. */
export const FirebaseEvent = {
  AppOpen: 'app_open',
  BeginCheckout: 'begin_checkout',
  CompleteRegistration: 'complete_registration',
  EcommercePurchase: 'ecommerce_purchase',
  EcommercePurchaseFirst: 'ecommerce_purchase_first',
  EcommercePurchaseCredits: 'ecommerce_purchase_credits',
  Login: 'login',
  SecondLogin: 'second_login',
  SerpFirstOpen: 'Orvel_serp_first_open',
  VisitorsFirstOpen: 'Orvel_visitors_first_open',
} as const;
/**
 * The union of the values above, such as 'app_open' or 'login'; it is derived from the object, so
 * a new entry there widens the type by itself.
 */
export type FirebaseEvent = (typeof FirebaseEvent)[keyof typeof FirebaseEvent];
