import {Image, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {TouchableWrapper} from '@/components/buttons';
import {LabelText, TitleText} from '@/components/texts';
import {VerifiedIcon} from '@/components/VerifiedIcon';
import {createStyles, DisplayPlace, scaleSize} from '@/core/theme';
import {useCurrentUser} from '@/hooks/member';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {partnerDict} from '@/stores/profile/dictionaries';
import {formatAgeAndOrientation} from '@/stores/profile/formatters';

const edit = () => {
  NavigationService.navigate(AppRoutes.EditAccount, {});
  Redevu.trackEventLazy(RedevuEvents.ProfileClickEdit);
};

/** All of it leads to "Edit Profile"; a screen reader finds its parts one by one. */
export const NameBlock = () => {
  const {profile, preferences} = useCurrentUser();
  const {name = '', age, gender, hasApprovedPhoto, isAi} = profile;
  const about = formatAgeAndOrientation(age, preferences['sexual-orientation'], gender);
  const status = partnerDict[String(preferences.partner)];
  return (
    <TouchableWrapper accessible={false} style={styles.block} onPress={edit}>
      <View style={styles.texts}>
        <View style={styles.nameLine}>
          <TitleText size="small" text={name} numberOfLines={1} style={styles.name} />
          {hasApprovedPhoto && !isAi && <VerifiedIcon isMyProfile place={DisplayPlace.Account} />}
        </View>
        <LabelText size="small" type="info" text={about} />
        {status ? <LabelText size="small" type="info" text={status} /> : null}
      </View>
      <TouchableWrapper
        accessibilityRole="button"
        accessibilityLabel={strings['edit-account-screen-title']}
        style={styles.button}
        onPress={edit}
      >
        <Image source={images.editIcon()} style={styles.icon} />
      </TouchableWrapper>
    </TouchableWrapper>
  );
};

const BUTTON = scaleSize(52);

const styles = createStyles({
  block: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(16),
    marginBottom: scaleSize(8),
    paddingTop: scaleSize(8),
    paddingBottom: scaleSize(16),
    borderBottomWidth: 1,
    borderBottomColor: '$frenchLilacLight',
  },
  texts: {flex: 1},
  nameLine: {flexDirection: 'row', alignItems: 'center', gap: scaleSize(6)},
  name: {flexShrink: 1},
  button: {
    width: BUTTON,
    height: BUTTON,
    borderRadius: BUTTON / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$frenchLilacLight',
  },
  icon: {width: scaleSize(24), height: scaleSize(24)},
});
