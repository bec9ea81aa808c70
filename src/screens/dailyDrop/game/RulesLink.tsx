import {LinkButton} from '@/components/texts';
import {createStyles, scaleSizeByHeight} from '@/core/theme';
import {useNavigation} from '@/hooks/navigation';
import {strings} from '@/resources/strings';

export const RulesLink = ({onOpened}: {onOpened: () => void}) => {
  const navigation = useNavigation();
  const open = () => {
    navigation.navigate('DailyDropRules', {});
    onOpened();
  };
  return <LinkButton title={strings['daily-draw-rules']} style={styles.link} onPress={open} />;
};

const styles = createStyles({link: {alignSelf: 'center', marginTop: scaleSizeByHeight(16)}});
