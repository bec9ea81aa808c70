/** "Route/key=value&key=value". Nothing is decoded, and every value stays a text. */
export const parseButtonUrl = (url: string) => {
  const [route, pairs = ''] = url.split('/').filter(Boolean);
  const params: Record<string, string> = Object.fromEntries(
    pairs
      .split('&')
      .map(pair => pair.split('='))
      .filter(parts => parts.length > 1),
  );
  return {route, params};
};
