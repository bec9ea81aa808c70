import type {ReactNode} from 'react';
import {View} from 'react-native';
import {ImageButton, TextButton} from '@/components/buttons';
import {appTheme, createStyles, scaleSize, sheetTopInset, topInset} from '@/core/theme';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';

type EditorScreenProps = {
  onBack: () => void;
  /** A text button at the right of the header. */
  action?: {title: string; onPress: () => void};
  /** It covers the whole screen also on iOS, where editors are sheets. */
  isCard?: boolean;
  children: ReactNode;
};

/** The frame of the editor of a filter or a profile field, with a header of its own. */
export const EditorScreen = ({onBack, action, isCard, children}: EditorScreenProps) => (
  <View style={[styles.screen, isCard && styles.card]}>
    <View style={styles.header}>
      <ImageButton
        image={images.headerBackIcon()}
        accessibilityLabel={strings['navigation-bar-back-button-accessibility-label']}
        iconStyle={styles.arrow}
        onPress={onBack}
      />
      {action && <TextButton {...action} tint={appTheme.$woodSmoke} />}
    </View>
    {children}
  </View>
);

const styles = createStyles({
  screen: {flex: 1, paddingTop: sheetTopInset, backgroundColor: '$white'},
  card: {paddingTop: topInset},
  header: {
    height: scaleSize(56),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: scaleSize(9),
  },
  arrow: {width: scaleSize(24), height: scaleSize(24)},
});
