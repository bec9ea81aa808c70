import {Image, ScrollView} from 'react-native';
import type {ServerInvite} from '@/api/records';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, deviceWidth, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {Resources} from '@/resources';
import type {PartnerPlace} from './partnerPlace';
import {partnerStyles} from './partnerStyles';
import {PartnerRows} from './rows/PartnerRows';

type AddNewPartnerContentProps = {
  partnerInviteCodes: ServerInvite[];
  place: PartnerPlace;
  onDeletePress: (userIds: string[], names: string[]) => void;
};

/** What partners are good for; then those whom the member has invited. */
export const AddNewPartnerContent = ({
  partnerInviteCodes,
  place,
  onDeletePress,
}: AddNewPartnerContentProps) => {
  const {strings, images} = Resources;
  const hasInvited = partnerInviteCodes.length > 0;
  return (
    <ScrollView
      scrollEnabled={hasInvited}
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={[partnerStyles.content, !hasInvited && styles.fitting]}
    >
      <TitleText text={strings['add-new-partner-title']} />
      <LabelText text={strings['add-new-partner-subtitle-1']} style={partnerStyles.text} />
      <LabelText text={strings['add-new-partner-subtitle-2']} style={partnerStyles.text} />
      {hasInvited ? (
        <PartnerRows
          invites={partnerInviteCodes}
          place={place}
          onDeletePress={onDeletePress}
          disabledProfile
        />
      ) : (
        <Image source={images.partners()} resizeMode="contain" style={styles.picture} />
      )}
    </ScrollView>
  );
};

const styles = createStyles({
  list: {flex: 1},
  // What cannot scroll has to fit: the picture gives way.
  fitting: {flex: 1},
  picture: {
    width: deviceWidth,
    height: deviceWidth / 1.23,
    flexShrink: 1,
    marginTop: scaleSizeByHeight(24),
    marginHorizontal: -scaleSize(24),
  },
});
