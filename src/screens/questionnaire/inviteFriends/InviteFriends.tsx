import {Image, ScrollView, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {LabelText, LinkButton, TitleText} from '@/components/texts';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useDisabledBackButton} from '@/hooks/focus';
import {useAction} from '@/hooks/useAction';
import {shareInviteStudentLink} from '@/navigation/links/shareInviteStudentLink';
import {RootRoutes} from '@/navigation/routes';
import {Resources} from '@/resources';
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

  const invite = useAction(() => {
    Redevu.trackEvent(RedevuEvents.RegistrationLotteryClickInvite);
    return shareInviteStudentLink(() => {
      if (navigation.isFocused()) {
        route.params?.onComplete?.(navigation, route.name);
      }
    });
  });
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
        <View>
          <TitleText text={strings['invite-friends-title-1']} style={styles.title} />
          <TitleText
            text={strings['invite-friends-title-2']}
            style={[styles.title, styles.amount]}
          />
          <TitleText text={strings['invite-friends-title-3']} style={styles.title} />
          <LabelText text={strings['invite-friends-subtitle']} style={styles.subtitle} />
        </View>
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
            <Button
              title={strings['invite-friends-invite-button']}
              icon={images.inviteIcon()}
              iconPosition="nearText"
              iconStyle={styles.inviteIcon}
              style={styles.invite}
              loading={invite.isRunning}
              onPress={() => invite.run()}
            />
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
  title: {textAlign: 'center', fontSize: height(32), lineHeight: height(42)},
  amount: {fontSize: height(50), lineHeight: height(64)},
  subtitle: {marginTop: height(12), textAlign: 'center'},
  card: {
    padding: scaleSize(24),
    borderRadius: scaleSize(24),
    backgroundColor: '$white',
  },
  cardTitle: {marginBottom: height(8), textAlign: 'center', fontWeight: '600'},
  line: {flexDirection: 'row', gap: scaleSize(8)},
  lineText: {flex: 1},
  invite: {marginTop: height(16)},
  inviteIcon: {marginRight: scaleSize(8)},
  rules: {alignSelf: 'center', marginTop: height(16)},
  decoration: {position: 'absolute'},
  cloud1: {top: height(52), left: -scaleSize(36)},
  cloud2: {top: 0, right: scaleSize(8)},
  cloud3: {top: height(196), right: -scaleSize(64)},
  dollarsSmall: {top: height(72), left: scaleSize(28)},
  dollarsMedium: {top: height(60), right: scaleSize(8)},
  dollarsLarge: {bottom: -scaleSize(20), left: -scaleSize(16)},
});
