import {View} from 'react-native';
import type {User} from '@/api/adapters';
import {Button} from '@/components/buttons';
import {TitleText} from '@/components/texts';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useStore} from '@/hooks/useStore';
import {NavigationService} from '@/navigation/NavigationService';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';
import {formatNameAndAge} from '@/stores/profile/formatters';
import {Face, overlappingFace} from '../profileCard/match/Face';

/** The first page of a match's gallery. */
export const MatchInfo = ({user}: {user: Partial<User> & Pick<User, 'id'>}) => {
  const me = useStore(context.user.profile.store, ({id = '', gender}) => ({id, gender}));
  return (
    <View style={styles.page}>
      <TitleText text={strings['match-title']} />
      <View style={styles.avatars}>
        <View style={overlappingFace}>
          <Face id={user.id} gender={user.gender} />
        </View>
        <Face id={me.id} gender={me.gender} orAnyPhoto />
      </View>
      <TitleText text={formatNameAndAge(user.name, user.age)} style={styles.name} />
      <Button
        title={strings['match-button-go-to-chat']}
        onPress={() => NavigationService.navigate('Chat', {id: user.id})}
      />
    </View>
  );
};

const styles = createStyles({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: scaleSize(50),
    backgroundColor: '$perfume',
  },
  avatars: {
    flexDirection: 'row',
    marginTop: scaleSizeByHeight(21),
    marginBottom: scaleSizeByHeight(13),
  },
  name: {
    marginBottom: scaleSizeByHeight(76),
    fontSize: scaleSize(25),
    lineHeight: scaleSize(25),
    textAlign: 'center',
  },
});
