export const restartApplication = () => location.reload();

/** A reload and the browser's history also bring a page back that has run before. */
export const wasRestarted = async () => {
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return visit?.type === 'reload' || visit?.type === 'back_forward';
};
