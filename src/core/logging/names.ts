/** The areas that log. */
export const LoggerServices = {
  GoogleSignUp: 'google-sign-up-case',
  JSExceptionHandler: 'js-exception-handler',
  Feed: 'feed',
  LocationProvider: 'location-provider',
  RatingCollector: 'rating-collector',
  RatingCollectorFullScreen: 'rating-collector-full-screen',
  OrvelChat: 'orvel-chat',
  AppsFlyerDeepLinking: 'appsflyer-deep-linking',
  Boosts: 'boosts',
  DeleteLogout: 'delete-logout',
} as const;

/** What happened. */
export const LoggerMessages = {
  ImageLoadDuration: 'image-load-duration',
  FastImageError: 'fast-image-error',
  ScrollToIndexError: 'scroll-to-index-error',
  LocationPermissionsEnable: 'location-permissions-enable',
  LocationPermissionsDisable: 'location-permissions-disable',
  LocationNoPlace: 'location-no-place',
  LocationSet: 'location-set',
  LocationDetectionError: 'location-detection-error',
  LocationUpdate: 'location-update',
  LocationUpdateDefault: 'location-update-default',
  LocationUpdateDefaultError: 'location-update-default-error',
  RateAppCalled: 'rate-app-called',
  RateAppFullScreenCalled: 'rate-app-full-screen-called',
  LinkCannotBeOpen: 'link-cannot-be-open',
  HandleDynamicLink: 'handle-dynamic-link',
  HandleDeepLink: 'handle-deep-link',
  HandleConversionLink: 'handle-conversion-link',
  PurchaseBoostError: 'purchase-boost-error',
  ActivateBoostError: 'activate-boost-error',
  ActivateBoostErrorUnknown: 'activate-boost-error-unknown',
  UserIdIsUndefined: 'user-id-is-undefined',
  UpdatedUserId: 'updated-user-id',
  CredentialsStorageTokenUndefined: 'credentials-storage-token-undefined',
} as const;

/** Messages of signing in with Google. */
export const GoogleMessages = {
  GoogleError: 'google-error',
  GoogleCredentialsManagerFlowError: 'google-credentials-manager-flow-error',
  GoogleOauthError: 'google-oauth-error',
  GoogleCredentialsManagerFlowOauthError: 'google-credentials-manager-flow-oauth-error',
} as const;
