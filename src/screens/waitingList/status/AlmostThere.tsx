import {View} from 'react-native';
import {Redevu} from '@/analytics';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, isSmallDeviceScreen} from '@/core/theme';
import {strings} from '@/resources/strings';
import {PaymentReason} from '@/services/purchases/paymentReasons';
import {BottomBar} from '../kit/BottomBar';
import {ContinueWithPremiumButton} from '../kit/ContinueWithPremiumButton';
import {textStyles} from '../kit/textStyles';
import type {StatusEvents} from './statusEvents';

/** The texts end above the people on the background. */
const TEXT_SIZE = isSmallDeviceScreen ? 'small' : 'large';

/** During the first review a man can only wait, or pay. */
export const AlmostThere = ({events}: {events: StatusEvents}) => (
  <>
    <View style={[textStyles.block, styles.texts]}>
      <TitleText text={strings['waiting-list-in-progress-screen-title']} />
      {(['1', '2'] as const).map(number => (
        <LabelText
          key={number}
          size={TEXT_SIZE}
          text={strings[`waiting-list-in-progress-screen-subtitle-${number}`]}
          style={textStyles.paragraph}
        />
      ))}
    </View>
    <BottomBar>
      <ContinueWithPremiumButton
        reason={PaymentReason.WaitingList}
        track={() => Redevu.trackEventLazy(events.pay)}
      />
    </BottomBar>
  </>
);

const styles = createStyles({texts: {flex: 1, paddingTop: 0}});
