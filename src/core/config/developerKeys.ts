// The hosts that developer mode has chosen are stored under these keys, as plain text.
export const HOST_URI_STORAGE_KEY = 'config.host';
export const WEB_HOST_URI_STORAGE_KEY = 'config.endpoints.web_host';
