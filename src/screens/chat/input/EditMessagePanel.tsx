/*
 * Shows the text under edit on a single line beside an edit icon, with a button at the end to give
 * the edit up. The text and the user id come from the parent; the shared edit state is written
 * here but not read, so the parent has to decide when the panel is mounted.
 */
import {Image, View} from 'react-native';
import {RedevuEvents} from '@/analytics';
import {LabelText, Text} from '@/components/texts';
import {editMessageState} from '@/core/state';
import {createStyles, defaultIconSize, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {IconButton} from './IconButton';
import {trackEdit} from './trackEdit';

type EditMessagePanelProps = {userId: string; messageText: string; onClosePress: () => void};

/** Says which message is being changed. Closing it leaves the text in the field. */
export const EditMessagePanel = ({userId, messageText, onClosePress}: EditMessagePanelProps) => {
  // The edit state is cleared before the parent's callback runs, and the cancel is tracked last,
  // with the user id the panel was given. If the callback threw, the event would be lost, but the
  // edit state would already be cleared.
  const close = () => {
    editMessageState.setState(undefined);
    onClosePress();
    trackEdit(RedevuEvents.ChatMessageEditCancel, userId);
  };
  return (
    <View style={styles.row}>
      <Image source={images.menuEditIcon()} style={styles.icon} />
      <View style={styles.texts}>
        <LabelText
          size="small"
          text={strings['edit-text']}
          numberOfLines={1}
          style={styles.title}
        />
        <Text numberOfLines={1} allowFontScaling={false} style={styles.message}>
          {messageText}
        </Text>
      </View>
      <IconButton
        icon={images.closeIconBlack()}
        label="Cancel editing"
        iconStyle={styles.icon}
        onPress={close}
      />
    </View>
  );
};

const styles = createStyles({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(12),
    marginBottom: scaleSize(14),
  },
  icon: {width: defaultIconSize, height: defaultIconSize, tintColor: '$perfume'},
  texts: {
    flex: 1,
    paddingHorizontal: scaleSize(9),
    borderLeftWidth: 1,
    borderLeftColor: '$perfume',
  },
  title: {color: '$perfume'},
  message: {
    fontFamily: '$brandFontFamily',
    fontSize: scaleSize(14),
    lineHeight: scaleSize(21),
    color: '$brandTextColor',
  },
});
