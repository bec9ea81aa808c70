export const restartApplication = () => location.reload();
