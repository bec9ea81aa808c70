import {Image, ScrollView, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {LabelText, LinkButton} from '@/components/texts';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useDisabledBackButton} from '@/hooks/focus';
import {RootRoutes} from '@/navigation/routes';
import {Resources} from '@/resources';
import {InviteButton} from '@/screens/dailyDrop/friends/InviteButton';
import {DrawPitch} from '@/screens/dailyDrop/join/DrawPitch';
import {QuestionScreenContainer} from '../QuestionScreenContainer';
import type {QuestionScreenProps} from '../questionScreen';

const {strings, images} = Resources;

const INSTRUCTIONS = [
  strings['invite-friends-instructions-1'],
  strings['invite-friends-instructions-2'],
  strings['invite-friends-instructions-3'],
];

const decorations = () => [
  {source: images.cloud1(), place: styles.cloud1},
  {source: images.cloud2(), place: styles.cloud2},
  {source: images.cloud3(), place: styles.cloud3},
  {source: images.flyingDollarsSmall(), place: styles.dollarsSmall},
  {source: images.flyingDollarsMedium(), place: styles.dollarsMedium},
];

/** Tells a student of the daily draw, and lets them invite others to it. */
export const InviteFriends = ({navigation, route}: QuestionScreenProps) => {
  useDisabledBackButton();

  const goOn = () => {
    if (navigation.isFocused()) {
      route.params?.onComplete?.(navigation, route.name);
    }
  };
  const openRules = () => {
    navigation.navigate(RootRoutes.DailyDropRules, {});
    Redevu.trackEvent(RedevuEvents.RegistrationLotteryClickRules);
  };
  return (
    <QuestionScreenContainer>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {decorations().map(({source, place}, index) => (
          <Image key={index} source={source} style={[styles.decoration, place]} />
        ))}
        <DrawPitch />
        <View>
          <Image
            source={images.flyingDollarsLarge()}
            style={[styles.decoration, styles.dollarsLarge]}
          />
          <View style={styles.card}>
            <LabelText
              text={strings['invite-friends-instructions-title']}
              style={styles.cardTitle}
            />
            {INSTRUCTIONS.map(text => (
              <View key={text} style={styles.line}>
                <LabelText text="•" />
                <LabelText text={text} style={styles.lineText} />
              </View>
            ))}
            <View style={styles.invite}>
              <InviteButton
                onPress={() => Redevu.trackEvent(RedevuEvents.RegistrationLotteryClickInvite)}
                onShared={goOn}
              />
            </View>
          </View>
          <LinkButton title={strings['official-rules']} style={styles.rules} onPress={openRules} />
        </View>
      </ScrollView>
    </QuestionScreenContainer>
  );
};

const height = (size: number) => scaleSizeByHeight(size);

const styles = createStyles({
  content: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: height(24),
    paddingTop: height(16),
    paddingBottom: height(32),
    paddingHorizontal: scaleSize(24),
  },
  card: {
    padding: scaleSize(24),
    borderRadius: scaleSize(24),
    backgroundColor: '$white',
  },
  cardTitle: {marginBottom: height(8), textAlign: 'center', fontWeight: '600'},
  line: {flexDirection: 'row', gap: scaleSize(8)},
  lineText: {flex: 1},
  invite: {marginTop: height(16)},
  rules: {alignSelf: 'center', marginTop: height(16)},
  decoration: {position: 'absolute'},
  cloud1: {top: height(52), left: -scaleSize(36)},
  cloud2: {top: 0, right: scaleSize(8)},
  cloud3: {top: height(196), right: -scaleSize(64)},
  dollarsSmall: {top: height(72), left: scaleSize(28)},
  dollarsMedium: {top: height(60), right: scaleSize(8)},
  // Whole, beside the link below the card.
  dollarsLarge: {
    bottom: -height(20),
    left: 0,
    width: height(64),
    height: height(64),
    resizeMode: 'contain',
  },
});
