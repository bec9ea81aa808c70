/** "pack__happy_cat" is "happy cat". */
export const getStickerNameFromId = (id: string) =>
  (id.split('__').at(-1) ?? '').replaceAll('_', ' ');
