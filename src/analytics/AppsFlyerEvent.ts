/** Events as the attribution service knows them. */
export const AppsFlyerEvent = {
  AdTrackingAccept: 'af_ad_tracking_system_request_accept',
  AdTrackingDecline: 'af_ad_tracking_system_request_decline',
  AppOpenRemarketing: 'app_open_remarketing',
  BeginCheckout: 'af_begin_checkout',
  FirstOpen: 'af_first_open',
  CompleteRegistration: 'af_complete_registration',
  FirstPurchase: 'First Purchase',
  CreditPurchase: 'Credit Purchase',
  CoinsPurchase: 'af_coins_purchase',
  PremiumPurchase: 'af_premium_purchase',
  Purchase: 'af_purchase',
  PurchaseTrial: 'af_purchase_trial',
  SecondLogin: 'second login',
  SerpFirstOpen: 'Orvel_serp_first_open',
  VisitorsFirstOpen: 'Orvel_visitors_first_open',
} as const;
/**
 * The union of the strings above, under the same name as the object, so a new entry there is
 * accepted by the tracker without further typing. The strings go out unchanged as event names,
 * capitals and spaces included.
 */
export type AppsFlyerEvent = (typeof AppsFlyerEvent)[keyof typeof AppsFlyerEvent];
