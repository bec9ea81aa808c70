import {ScrollView, View} from 'react-native';
import {ActivityIndicator} from '@/components/indicators';
import {TitleText} from '@/components/texts';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {strings} from '@/resources/strings';
import {InviteButton} from '../friends/InviteButton';
import {Clouds} from '../kit/Clouds';
import {DailyDropScreenHeader} from '../kit/DailyDropScreenHeader';
import {LilacGround} from '../kit/LilacGround';
import {RulesBar} from '../rules/RulesBar';
import {NoFriendsContent} from './NoFriendsContent';
import {useDrawHome} from './useDrawHome';
import {WithFriendsContent} from './WithFriendsContent';

/** The draw for a student who has yet to bring a friend; it follows the friends as they come. */
export const DailyDropScreen = () => {
  const {isLoading, drawEnd, friends, analytics, endDraw, openRules} = useDrawHome();
  const hasFriends = friends.length > 0;
  return (
    <View style={styles.screen}>
      <DailyDropScreenHeader onClose={analytics.trackClose} />
      <View style={styles.page}>
        <LilacGround />
        <Clouds top={scaleSize(120)} />
        {isLoading ? (
          <ActivityIndicator size="large" style={styles.spinner} />
        ) : (
          <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
            <TitleText size="medium" text={strings['daily-drop-title']} style={styles.title} />
            {hasFriends ? (
              <WithFriendsContent
                friends={friends}
                drawEnd={drawEnd}
                onDrawEnd={endDraw}
                onVerifiedPress={analytics.trackVerifiedPress}
              />
            ) : (
              <NoFriendsContent
                drawEnd={drawEnd}
                onInvitePress={analytics.trackInviteFriends}
                onRulesPress={openRules}
              />
            )}
          </ScrollView>
        )}
        {!isLoading && hasFriends && (
          <RulesBar style={styles.bar} onRulesPress={openRules}>
            <InviteButton onPress={analytics.trackInviteFriends} />
          </RulesBar>
        )}
      </View>
    </View>
  );
};

const styles = createStyles({
  screen: {flex: 1, backgroundColor: '$white'},
  page: {flex: 1, overflow: 'hidden'},
  spinner: {margin: 'auto'},
  content: {paddingHorizontal: scaleSize(24)},
  title: {marginBottom: scaleSizeByHeight(16), textAlign: 'center'},
  bar: {backgroundColor: '$frenchLilacLight'},
});
