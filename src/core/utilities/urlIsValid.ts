/** Whether a page inside the application may open the address: http or https, with a host. */
export const urlIsValid = (text: string) => {
  try {
    const {protocol, hostname} = new URL(text);
    return /^https?:$/.test(protocol) && hostname !== '';
  } catch {
    return false;
  }
};
