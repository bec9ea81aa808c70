import {Image, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {useIsWaitingListBlocked} from '@/hooks/access';
import {useVozizBalance} from '@/hooks/benefits';
import {useIsAiBotFlow, useIsSubscriber} from '@/hooks/tags';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {offerPremium} from '@/screens/premium/offerPremium';
import {QuizFillingHelper} from '@/screens/questionnaire/QuizFillingHelper';
import {PaymentReason} from '@/services/purchases/paymentReasons';
import {AccountNavigationItem} from './AccountNavigationItem';

const reason = PaymentReason.Manual;

const becomePremium = () => {
  offerPremium(reason);
  Redevu.trackEventLazy(RedevuEvents.ProfileClickBecomePremium);
};

const buyVoziz = () => {
  NavigationService.navigate(AppRoutes.BuyVoziz, {reason});
  Redevu.trackEventLazy(RedevuEvents.BuyVozizClickNext, {
    value: strings['account-screen-my-balance'],
    previous_page: 'Account',
  });
  Redevu.trackEventLazy(RedevuEvents.ProfileClickBalance);
};

const boost = () => {
  NavigationService.navigate(AppRoutes.BoostProfileModal, {});
  Redevu.trackEventLazy(RedevuEvents.ProfileClickBoost);
};

/** Premium, the balance and boosts. */
export const PurchaseRows = () => {
  const isSubscriber = useIsSubscriber();
  const isAiBotFlow = useIsAiBotFlow();
  const isWaiting = useIsWaitingListBlocked();
  const balance = useVozizBalance();
  return (
    <>
      {isSubscriber ? (
        <AccountNavigationItem
          title={strings['account-screen-premium']}
          subtitle={strings['account-screen-active-membership']}
          style={styles.premium}
          rightComponent={null}
          onPress={() => NavigationService.navigate(AppRoutes.PremiumDescription, {reason})}
        />
      ) : (
        <Button
          title={strings['account-screen-become-premium']}
          onPress={isAiBotFlow ? () => QuizFillingHelper.continueQuiz() : becomePremium}
        />
      )}
      <AccountNavigationItem
        title={strings['account-screen-my-balance']}
        subtitle={strings.formatString(strings['account-screen-my-balance-voziz'], balance)}
        style={styles.tinted}
        rightComponent={
          <View style={styles.add}>
            <LabelText text={strings.add} />
            <Image source={images.plusIcon()} style={styles.plus} />
          </View>
        }
        onPress={buyVoziz}
      />
      {!isWaiting && !isAiBotFlow && (
        <AccountNavigationItem
          title={strings['account-screen-boost-profile-item']}
          style={styles.tinted}
          rightComponent={null}
          onPress={boost}
        />
      )}
    </>
  );
};

const styles = createStyles({
  premium: {backgroundColor: '$frenchLilacLight'},
  tinted: {backgroundColor: '$perfume'},
  add: {flexDirection: 'row', alignItems: 'center', gap: scaleSize(6)},
  plus: {width: scaleSize(24), height: scaleSize(24)},
});
