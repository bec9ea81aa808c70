type Tree = Record<string, unknown>;

export const isRecord = (value: unknown): value is Tree =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Records are merged at every depth; what `over` lacks stays, everything else it replaces. */
export const mergeTrees = (base: Tree, over: Tree): Tree => {
  const merged = {...base};
  for (const [key, value] of Object.entries(over)) {
    const known = merged[key];
    if (value !== undefined) {
      merged[key] = isRecord(known) && isRecord(value) ? mergeTrees(known, value) : value;
    }
  }
  return merged;
};
