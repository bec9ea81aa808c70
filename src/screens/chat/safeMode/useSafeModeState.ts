import {UserGender} from '@/api/enumerations';
import {useIsOrvelChat} from '@/hooks/people';
import {useSelector} from '@/hooks/useSelector';
import {useStore} from '@/hooks/useStore';
import {useUser} from '@/hooks/useUser';
import {context} from '@/stores/context';

/** Whose safe mode filters the chat: only the woman of a pair can switch it off. */
export const SafeModeType = {My: 'my', Companion: 'companion'} as const;
export type SafeModeType = (typeof SafeModeType)[keyof typeof SafeModeType];

/** Safe mode applies between people of different genders, and is on until the server denies it. */
export const useSafeModeState = ({userId}: {userId: string}) => {
  const ownGender = useSelector(context.user.profile.selectors, 'gender');
  const details = useStore(
    context.contacts.store,
    state => state.contacts.get(userId)?.['user-details'],
  );
  const {user} = useUser(userId, false, !details);
  const {isOrvelChat} = useIsOrvelChat();
  const isOn = useStore(
    context.messages.store,
    state => state.users[userId]?.safeModeEnabled ?? true,
  );

  const gender = details?.gender ?? user.gender;
  const safeModeFeatureEnabled =
    (!gender || gender !== ownGender) && !isOrvelChat(userId) && !details?.isAi && !user.isAi;
  return {
    safeModeFeatureEnabled,
    safeModeEnabled: safeModeFeatureEnabled && isOn,
    safeModeType: ownGender === UserGender.Female ? SafeModeType.My : SafeModeType.Companion,
  };
};
