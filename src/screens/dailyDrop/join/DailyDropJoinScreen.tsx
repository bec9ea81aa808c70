import {Image, ScrollView, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {LabelText} from '@/components/texts';
import {
  appTheme,
  createStyles,
  deviceHeight,
  isSmallScreen,
  scaleSize,
  scaleSizeByHeight,
} from '@/core/theme';
import {useAction} from '@/hooks/useAction';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import type {ScreenProps} from '@/navigation/types';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {handleDailyDropDeepLink} from '@/services/dailyDrop/routing';
import {Clouds} from '../kit/Clouds';
import {Prizes} from '../kit/Prizes';
import {RULES_BAR_HEIGHT, RulesBar} from '../rules/RulesBar';
import {useFocusEvents} from '../useFocusEvents';
import {DailyDropJoinGradient} from './DailyDropJoinGradient';
import {DailyDropWinner} from './DailyDropWinner';
import {DrawPitch} from './DrawPitch';

const FEW_WINNERS = 3;

/** Invites the member into the draw with its recent winners, or with its prizes. */
export const DailyDropJoinScreen = ({navigation, route}: ScreenProps<'DailyDropJoin'>) => {
  const winners = route.params.winners ?? [];
  const hasWinners = winners.length > 0;
  const hasMany = winners.length > FEW_WINNERS;
  const {close} = useScreenEnd();
  const {leave} = useFocusEvents({
    shown: RedevuEvents.LotteryRecentWinnersShowpage,
    closed: RedevuEvents.LotteryRecentWinnersClose,
  });

  // The screen stays until the way is decided: the member could turn to something else meanwhile.
  const join = useAction(() => {
    Redevu.trackEvent(RedevuEvents.LotteryRecentWinnersClickJoin);
    return handleDailyDropDeepLink(navigation.isFocused, () => {
      leave();
      close();
    });
  });
  const openRules = () => {
    leave();
    navigation.navigate('DailyDropRules');
    Redevu.trackEvent(RedevuEvents.LotteryRecentWinnersClickRules);
  };

  return (
    <View style={styles.page}>
      {!hasWinners && <Clouds top={scaleSizeByHeight(260)} tintColor={appTheme.$white} />}
      {hasMany && <View style={styles.whiteFoot} />}
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <Image source={images.cloud1()} style={styles.cloud} />
        <Image source={images.flyingDollarsSmall()} style={styles.dollars} />
        <View style={styles.pitch}>
          <DrawPitch />
        </View>
        {hasWinners ? (
          <View style={[styles.box, hasMany ? styles.wideBox : styles.insetBox]}>
            <LabelText text={strings['daily-drop-join-users-title']} style={styles.boxTitle} />
            {winners.map((winner, place) => (
              // Somebody may win twice in a week.
              <DailyDropWinner
                key={`${winner.userId}-${place}`}
                winner={winner}
                showBorder={hasMany && place < winners.length - 1}
              />
            ))}
          </View>
        ) : (
          <Prizes darkBackground />
        )}
        <View style={[styles.roomForBar, hasMany && styles.white]} />
      </ScrollView>
      <RulesBar style={hasWinners && !hasMany && styles.lilac} onRulesPress={openRules}>
        {hasMany && (
          <View style={styles.fade}>
            <DailyDropJoinGradient />
          </View>
        )}
        <Button
          title={strings['daily-drop-join-button']}
          loading={join.isRunning}
          onPress={() => join.run()}
        />
      </RulesBar>
    </View>
  );
};

const styles = createStyles({
  page: {flex: 1, overflow: 'hidden', backgroundColor: '$frenchLilacLight'},
  whiteFoot: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: deviceHeight / 2.5,
    backgroundColor: '$white',
  },
  content: {flexGrow: 1},
  cloud: {position: 'absolute', top: scaleSizeByHeight(40), left: -scaleSize(36)},
  dollars: {position: 'absolute', top: scaleSizeByHeight(44), right: scaleSize(20)},
  pitch: {
    // On a low screen the prizes would lie under the button.
    marginBottom: isSmallScreen ? 0 : scaleSizeByHeight(24),
    paddingHorizontal: scaleSize(24),
  },
  box: {paddingTop: scaleSize(20), paddingBottom: scaleSize(10), backgroundColor: '$white'},
  insetBox: {
    marginHorizontal: scaleSize(24),
    paddingHorizontal: scaleSize(20),
    borderRadius: scaleSize(24),
  },
  wideBox: {
    paddingHorizontal: scaleSize(24),
    borderTopLeftRadius: scaleSize(32),
    borderTopRightRadius: scaleSize(32),
  },
  boxTitle: {marginBottom: scaleSize(16), textAlign: 'center'},
  roomForBar: {flexGrow: 1, minHeight: RULES_BAR_HEIGHT + scaleSize(8)},
  // It begins above the bar, so that no row shows through the link.
  fade: {position: 'absolute', top: -40, right: 0, bottom: 0, left: 0, pointerEvents: 'none'},
  white: {backgroundColor: '$white'},
  lilac: {backgroundColor: '$frenchLilacLight'},
});
