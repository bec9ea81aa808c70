/** In a browser nothing runs beside the application. */
export const shareDemoUserToken = (_token: string | null) => {};
