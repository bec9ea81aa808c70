import type {RouteName} from '@/navigation/routes';
import type {DeliveredNotification} from '@/platform/notifications';

/** The pushes about one screen. "rest" belongs to none. */
export type Group = `chat ${string}` | 'likes' | 'visitors' | 'voziz' | 'premium' | 'rest';

/** The first word that a link contains decides. */
const BY_WORD: [word: string, Group][] = [
  ['likes', 'likes'],
  ['profile-visitors', 'visitors'],
  ['buy-voziz', 'voziz'],
  ['purchase', 'premium'],
];

const BY_SCREEN: Partial<Record<RouteName, Group>> = {
  LikesTab: 'likes',
  Likes: 'likes',
  ProfileVisitorsTab: 'visitors',
  ProfileVisitors: 'visitors',
  BuyPremium: 'premium',
  BuyVoziz: 'voziz',
};

/** A chat's link comes as a bare path or with the application's scheme. */
export const groupOfLink = (uri = ''): Group => {
  const chat = /dialogs\/([^/?#]*)/.exec(uri);
  return chat ? `chat ${chat[1]}` : (BY_WORD.find(([word]) => uri.includes(word))?.[1] ?? 'rest');
};

export const groupOfScreen = (screen: RouteName | '', chatId?: string): Group | undefined => {
  if (screen === 'Chat') {
    return chatId ? `chat ${chatId}` : undefined;
  }
  return screen ? BY_SCREEN[screen] : undefined;
};

/** The identifiers in each group that has any. */
export const groupNotifications = (delivered: DeliveredNotification[]) => {
  const groups = new Map<Group, string[]>();
  for (const {identifier, data} of delivered) {
    const group = groupOfLink(data?.uri);
    groups.set(group, [...(groups.get(group) ?? []), identifier]);
  }
  return groups;
};
