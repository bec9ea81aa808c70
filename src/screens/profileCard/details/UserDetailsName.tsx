import {View} from 'react-native';
import type {User} from '@/api/adapters';
import {LastSeenText} from '@/components/presence/LastSeenText';
import {Text} from '@/components/texts';
import {createStyles, type DisplayPlace, scaleSize} from '@/core/theme';
import {useIsSubscriber} from '@/hooks/tags';
import {VerifiedBadge} from '../VerifiedBadge';

/** The head of a details page: the whole name, its badge and, for a subscriber, the last visit. */
export const UserDetailsName = ({user, place}: {user?: Partial<User>; place?: DisplayPlace}) => {
  const isSubscriber = useIsSubscriber();
  return (
    <View>
      <Text allowFontScaling={false} style={styles.name}>
        {user?.name} <VerifiedBadge user={user} place={place} />
      </Text>
      {isSubscriber && <LastSeenText lastOnline={user?.lastOnline} isOnline={user?.isAi} />}
    </View>
  );
};

const styles = createStyles({
  name: {
    fontFamily: '$mainTitleFontFamily',
    fontSize: scaleSize(30),
    fontWeight: '700',
    color: '$woodSmoke',
  },
});
