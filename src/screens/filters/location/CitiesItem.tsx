/*
 * Shows at most one city as a radio row and, below it, a button that leads to the full list. A
 * chosen city wins over the recent one, and without either a general title takes the place. The
 * component keeps no state and reports both kinds of tap to its caller.
 */
import {View} from 'react-native';
import {TouchableWrapper} from '@/components/buttons';
import {ForwardArrow} from '@/components/ForwardArrow';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {strings} from '@/resources/strings';
import {CityRadio} from './CityRadio';
import type {City} from './recentCities';

type CitiesItemProps = {
  /** The name of the city that is selected. */
  chosen: string | undefined;
  /** Offered while none is. */
  recent: City | undefined;
  /**
   * Called for the recent city only, as the row of a chosen city gets no handler.
   */
  onChoose: (city: City) => void;
  /**
   * A tap on the general title ends here too, since that row has no handler and lies inside the
   * button.
   */
  onOpenCities: () => void;
};

/** The chosen or the last city, and the way to all the others. */
export const CitiesItem = ({chosen, recent, onChoose, onOpenCities}: CitiesItemProps) => (
  <View>
    {chosen ? (
      <CityRadio title={chosen} isActive />
    ) : (
      recent && <CityRadio title={recent.formattedCity} onPress={() => onChoose(recent)} />
    )}
    <TouchableWrapper accessibilityRole="button" onPress={onOpenCities}>
      {!chosen && !recent && <CityRadio title={strings['filters-location-cities-title']} />}
      <View style={styles.line}>
        <LabelText
          size="small"
          type="info"
          text={strings['filters-location-cities-subtitle']}
          style={styles.subtitle}
        />
        <ForwardArrow />
      </View>
    </TouchableWrapper>
  </View>
);

const styles = createStyles({
  line: {flexDirection: 'row', alignItems: 'center', paddingBottom: scaleSize(16)},
  subtitle: {flex: 1, marginLeft: scaleSize(42)},
});
