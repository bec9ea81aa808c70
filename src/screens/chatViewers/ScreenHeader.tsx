/*
 * Draws the bar over a viewed chat medium, with a report button where reporting is allowed and a
 * button to close. What is reported follows from the props: the other member's id, the chat's id
 * made from it, and a file reference built from the path and the ids of both members.
 */
import {View} from 'react-native';
import {ImageButton} from '@/components/buttons';
import {galleryHeaderBar} from '@/components/gallery';
import {appTheme, createStyles, defaultIconSize} from '@/core/theme';
import {reportedFile} from '@/core/utilities/mediaPaths';
import {HomeTabsRoutes} from '@/navigation/routes';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {getUserId} from '@/stores/identity/getUserId';
import {chatIdWith} from '../chat/helpers/trackToRedevu';
import {ReportButton} from '../report/ReportButton';

type ScreenHeaderProps = {
  /** The other member of the chat. */
  userId: string;
  /** The path of the medium. */
  file?: string;
  /** Not for what the member or the official channel has sent. */
  canReport: boolean;
  onClose: () => void;
};

/**
 * When canReport is false an empty View stands in for the report button, so the bar has two
 * children either way.
 */
export const ScreenHeader = ({userId, file, canReport, onClose}: ScreenHeaderProps) => (
  <View style={[galleryHeaderBar, styles.bar]}>
    {canReport ? (
      <ReportButton
        showIcon
        allowBlock
        id={userId}
        reportedContent={reportedFile(file, getUserId(), userId)}
        parentTab={HomeTabsRoutes.ContactsTab}
        chatId={chatIdWith(userId)}
        tint={appTheme.$brandColor}
      />
    ) : (
      <View />
    )}
    <ImageButton
      accessibilityLabel={strings.close}
      image={images.closeIconBlack()}
      tint={appTheme.$brandColor}
      iconStyle={styles.cross}
      onPress={onClose}
    />
  </View>
);

/**
 * Listed after the shared galleryHeaderBar style, so this background wins over one set there.
 */
const styles = createStyles({
  bar: {backgroundColor: '$black'},
  cross: {width: defaultIconSize, height: defaultIconSize},
});
