/** Only a browser shows one. */
export const setPageTitle = (_title: string) => {};
