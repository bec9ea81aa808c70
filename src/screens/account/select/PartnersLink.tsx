/*
 * Draws a row that leads to the member's partners, with title and target taken from
 * `usePartnersEntry`. The parent decides when it is disabled, which it does while the selected
 * status is single.
 */
import {Image} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {ItemHeight} from '@/components/answers/CheckboxItem';
import {TouchableWrapper} from '@/components/buttons';
import {ForwardArrow} from '@/components/ForwardArrow';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import {usePartnersEntry} from '../usePartnersEntry';

/** The row below the relationship statuses. */
export const PartnersLink = ({disabled}: {disabled: boolean}) => {
  const {hasCodes, title, open} = usePartnersEntry();
  // The event follows `hasCodes`: with codes the press counts as managing partners, without them
  // as a click on pairing up.
  const press = () => {
    open();
    Redevu.trackEvent(
      hasCodes
        ? RedevuEvents.ProfileClickManagePartners
        : RedevuEvents.ProfileEditRelationshipStatusClickPairUp,
    );
  };
  return (
    <TouchableWrapper
      accessibilityRole="button"
      disabled={disabled}
      style={[styles.row, disabled && styles.disabled]}
      onPress={press}
    >
      <Image source={images.partnerPairIcon()} style={styles.icon} />
      <LabelText text={title} style={styles.title} />
      <ForwardArrow />
    </TouchableWrapper>
  );
};

/**
 * The row takes the height of a checkbox item, so it lines up with the statuses above it.
 */
const styles = createStyles({
  row: {height: ItemHeight, flexDirection: 'row', alignItems: 'center'},
  disabled: {opacity: 0.4},
  icon: {width: scaleSize(24), height: scaleSize(24)},
  title: {flex: 1, marginLeft: scaleSize(12)},
});
