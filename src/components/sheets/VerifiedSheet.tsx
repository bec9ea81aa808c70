import {View} from 'react-native';
import {Button} from '@/components/buttons';
import {LabelText, TitleText} from '@/components/texts';
import {VerifiedIcon, VerifiedIconSize} from '@/components/VerifiedIcon';
import {bottomInset, createStyles, scaleSize} from '@/core/theme';
import {Resources} from '@/resources';
import {ActionSheet} from './ActionSheet';

type VerifiedSheetProps = {
  isOpen: boolean;
  isMyProfile: boolean;
  close: () => void;
  onContinue: () => void;
};

const {strings} = Resources;

export const VerifiedSheet = ({isOpen, isMyProfile, close, onContinue}: VerifiedSheetProps) => {
  const whose = isMyProfile ? 'verified-my-profile' : 'verified-profile';
  return (
    <ActionSheet isOpen={isOpen} close={close} showHandle={false}>
      <View style={styles.texts}>
        <View style={styles.title}>
          <VerifiedIcon size={VerifiedIconSize.Large} disabled />
          <TitleText size="small" text={strings[`${whose}-sheet-title`]} />
        </View>
        <LabelText text={strings[`${whose}-sheet-subtitle-1`]} style={styles.subtitle} />
        {!isMyProfile && (
          <LabelText text={strings['verified-profile-sheet-subtitle-2']} style={styles.subtitle} />
        )}
      </View>
      <Button title={strings['verified-profile-sheet-button']} onPress={onContinue} />
      <View style={styles.inset} />
    </ActionSheet>
  );
};

const styles = createStyles({
  texts: {alignItems: 'center', marginTop: scaleSize(16), marginBottom: scaleSize(24)},
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(8),
    marginBottom: scaleSize(12),
  },
  subtitle: {textAlign: 'center'},
  inset: {height: bottomInset},
});
