/**
 * Whether the played phone still has the questions of a first start to ask. In a browser that a
 * script steers they count as answered, unless `true` is stored under this key.
 */
export const isAskedAtStart = () =>
  !navigator.webdriver || localStorage.getItem('device.asks-at-start') === 'true';
