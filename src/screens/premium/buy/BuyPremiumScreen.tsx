import {View} from 'react-native';
import {ActivityIndicator} from '@/components/indicators';
import {LabelText} from '@/components/texts';
import {useDisabledBackButton} from '@/hooks/focus';
import {useIsSubscriber} from '@/hooks/tags';
import {useHeightLeft} from '@/hooks/useHeightLeft';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {BuyButton} from '@/screens/purchases/BuyButton';
import type {PremiumPackageOption} from '@/services/purchases/catalogue/premiumOptions';
import {BenefitsCarousel} from '../benefits/BenefitsCarousel';
import {PremiumPage, pageHeight} from '../PremiumPage';
import {PurchaseTerms} from '../PurchaseTerms';
import {cardWidth, cardWidthWithTrial, styles} from './BuyPremiumScreen.styles';
import {renewalLine, renewalTerms} from './optionTexts';
import {PremiumCard} from './PremiumCard';
import {PremiumCardWithTrial} from './PremiumCardWithTrial';
import {useBuyPremium} from './useBuyPremium';

export const BuyPremiumScreen = ({route}: ScreenProps<'BuyPremium'>) => {
  useDisabledBackButton();
  const {reason, options, selected, isTrialLayout, hasWeekly, isBusy, select, buy, close} =
    useBuyPremium(route.params);
  const {heightLeft, measure} = useHeightLeft(pageHeight);
  const isSubscriber = useIsSubscriber();
  const offered = isSubscriber ? undefined : selected;
  const Card = isTrialLayout ? PremiumCardWithTrial : PremiumCard;

  return (
    <PremiumPage testID="buy-premium">
      <BenefitsCarousel
        reason={reason}
        isTrialCardsEnabled={isTrialLayout}
        maxHeight={heightLeft}
        onClosePress={close}
      />
      <View
        style={[styles.content, isTrialLayout && styles.trialContent]}
        onLayout={measure('content')}
      >
        {!options && <ActivityIndicator size="large" style={styles.spinner} />}
        {options && !isSubscriber && (
          <View role="radiogroup" style={[styles.cards, isTrialLayout && styles.trialCards]}>
            {options.map(option => (
              <Card
                key={option.invoice.sku}
                option={option}
                cardWidth={isTrialLayout ? cardWidthWithTrial : cardWidth}
                isActive={option.id === selected?.id}
                disabled={isBusy}
                pricePerPartOfDurationInWeeks={hasWeekly}
                onPress={() => select(option)}
              />
            ))}
          </View>
        )}
        {isTrialLayout && offered && <TrialLines option={offered} />}
        <BuyButton
          title={strings[selected?.trialPeriod?.days ? 'start-free-trial' : 'get-premium']}
          isBusy={isBusy}
          style={isTrialLayout ? styles.trialButton : styles.button}
          onPress={offered && (() => buy(offered))}
        />
        <PurchaseTerms reason={reason} renewal={offered && renewalTerms(offered)} />
      </View>
    </PremiumPage>
  );
};

const TrialLines = ({option}: {option: PremiumPackageOption}) => {
  const days = option.trialPeriod?.days;
  return (
    <View style={styles.trialLines}>
      {days ? (
        <LabelText
          size="small"
          text={strings.formatString(strings['buy-premium-screen-days-free-trial'], days)}
        />
      ) : null}
      <LabelText size="small" text={renewalLine(option)} />
    </View>
  );
};
