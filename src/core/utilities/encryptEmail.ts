/** An address that its owner recognises and nobody else reads: "a•••••@orvel.test". */
export const encryptEmail = (email: string) => {
  const [name = '', host = ''] = email.split('@');
  return `${name.slice(0, 1)}•••••@${host}`;
};
