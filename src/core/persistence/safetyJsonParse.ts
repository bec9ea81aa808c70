/** The value of a JSON text, or nothing when it does not parse. */
export const safetyJsonParse = <T = unknown>(text: string | null | undefined): T | undefined => {
  try {
    return text ? (JSON.parse(text) as T) : undefined;
  } catch {
    return undefined;
  }
};
