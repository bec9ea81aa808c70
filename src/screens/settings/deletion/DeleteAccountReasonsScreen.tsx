import {useState} from 'react';
import {ScrollView, TouchableOpacity, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {ItemHeight} from '@/components/answers/CheckboxItem';
import {ForwardArrow} from '@/components/ForwardArrow';
import {ActivityIndicator} from '@/components/indicators';
import {LabelText, TitleText} from '@/components/texts';
import {bottomInset, createStyles, scaleSize} from '@/core/theme';
import {strings} from '@/resources/strings';
import {useLogout} from '../leaving/useLogout';

/** A tap on any reason deletes the account; by design nothing asks again. */
export const DeleteAccountReasonsScreen = () => {
  const {deleteAndLogout, isLeaving} = useLogout();
  const [given, setGiven] = useState<string>();
  const give = (reason: string) => {
    setGiven(reason);
    Redevu.trackEvent(RedevuEvents.DeleteProfile, {reason});
    deleteAndLogout();
  };
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <TitleText text={strings['delete-account-reasons-screen-title']} />
      <LabelText text={strings['delete-account-reasons-screen-subtitle']} />
      <View>
        {strings['delete-account-reasons-values'].map((reason, place) => (
          <TouchableOpacity
            key={reason}
            accessibilityRole="button"
            accessibilityLabel={reason}
            disabled={isLeaving}
            style={[styles.row, place > 0 && styles.line]}
            onPress={() => give(reason)}
          >
            <LabelText text={reason} style={styles.reason} />
            {isLeaving && reason === given ? <ActivityIndicator /> : <ForwardArrow />}
          </TouchableOpacity>
        ))}
      </View>
    </ScrollView>
  );
};

const styles = createStyles({
  screen: {flex: 1, backgroundColor: '$white'},
  content: {
    gap: scaleSize(16),
    paddingTop: scaleSize(8),
    paddingHorizontal: scaleSize(24),
    paddingBottom: bottomInset + scaleSize(16),
  },
  row: {flexDirection: 'row', alignItems: 'center', minHeight: ItemHeight},
  line: {borderTopWidth: 1, borderTopColor: '$frenchLilacLight'},
  reason: {flex: 1},
});
