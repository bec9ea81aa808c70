import {Image, ScrollView, View} from 'react-native';
import type {ServerInvite} from '@/api/records';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, deviceWidth, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {Resources} from '@/resources';
import {PartnerListItem} from './PartnerListItem';
import {PartnerWaitingListItem} from './PartnerWaitingListItem';
import type {PartnerPlace} from './partnerPlace';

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
        partnerInviteCodes.map(({code, userId}, index) => (
          <View key={code} style={index > 0 && partnerStyles.line}>
            {userId ? (
              <PartnerListItem userId={userId} onDeletePress={onDeletePress} disabledProfile />
            ) : (
              <PartnerWaitingListItem code={code} place={place} />
            )}
          </View>
        ))
      ) : (
        <Image source={images.partners()} resizeMode="contain" style={styles.picture} />
      )}
    </ScrollView>
  );
};

export const partnerStyles = createStyles({
  content: {
    paddingTop: scaleSize(16),
    paddingHorizontal: scaleSize(24),
    paddingBottom: scaleSize(16),
  },
  text: {marginTop: scaleSizeByHeight(12)},
  line: {borderTopWidth: 1, borderTopColor: '$frenchLilacLight'},
});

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
