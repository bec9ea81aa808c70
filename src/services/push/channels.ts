export const HIGH_PRIORITY_CHANNEL_ID = 'contact-message';
export const NORMAL_PRIORITY_CHANNEL_ID = 'messages-digest';

/** Android shows their names in its settings. */
export const CHANNELS = [
  {id: HIGH_PRIORITY_CHANNEL_ID, name: 'Messages from Contacts', importance: 'high'},
  {id: NORMAL_PRIORITY_CHANNEL_ID, name: 'Daily Messages Digest', importance: 'default'},
] as const;
