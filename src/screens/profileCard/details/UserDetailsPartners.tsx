import {type StyleProp, View, type ViewStyle} from 'react-native';
import type {Partner} from '@/api/adapters';
import {createStyles, scaleSize} from '@/core/theme';
import {strings} from '@/resources/strings';
import {PartnerItem} from '../PartnerItem';
import {DetailsSection} from './DetailsSection';

type UserDetailsPartnersProps = {partners?: Partner[]; style?: StyleProp<ViewStyle>};

/** Nothing for a member without partners. */
export const UserDetailsPartners = ({partners, style}: UserDetailsPartnersProps) =>
  partners?.length ? (
    <DetailsSection
      title={partners.length === 1 ? strings.partner : strings.partners}
      style={style}
    >
      <View style={styles.rows}>
        {partners.map(partner => (
          <PartnerItem key={partner.userId} partner={partner} />
        ))}
      </View>
    </DetailsSection>
  ) : null;

const styles = createStyles({rows: {gap: scaleSize(16)}});
