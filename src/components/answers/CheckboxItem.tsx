import {memo} from 'react';
import {Image, type ImageSourcePropType, TouchableOpacity, View} from 'react-native';
import {LabelText, Text} from '@/components/texts';
import {bottomActionSheetHandler} from '@/core/state';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {images} from '@/resources/images';

/** Rows with a subtitle may be higher; the list still counts on this. */
export const ItemHeight = scaleSize(62);

export const ADD_CUSTOM_ID = 'custom';
const CURRENT_POSITION_ID = 'current';

export type CheckboxItemProps = {
  id: string;
  text: string;
  subtitle?: string;
  /** Opens in a sheet from an info button. */
  description?: string;
  isActive?: boolean;
  /** The member has written this option and may take it back. */
  canRemove?: boolean;
  multiSelection?: boolean;
  /** How the search filters look. */
  isFilter?: boolean;
  isWithoutBorder?: boolean;
  /** Leaves room for another row below it. */
  hasSpaceBelow?: boolean;
  onPress: (id: string) => void;
  /** Takes the option away, and calls `done` when it has gone. */
  onRemove?: (id: string, done: () => void) => void;
  /** Called when an option that was not chosen has gone. */
  forceUpdate?: () => void;
};

const checkImage = (isActive: boolean, isFilter: boolean) =>
  isActive ? images.checkIconActive() : isFilter ? images.checkIconBlack() : images.checkIcon();

const Mark = ({id, isActive = false, multiSelection, isFilter = false}: CheckboxItemProps) => {
  if (id === ADD_CUSTOM_ID) {
    return <Image source={images.plusIcon()} style={styles.icon} />;
  }
  if (multiSelection) {
    return <Image source={checkImage(isActive, isFilter)} style={styles.icon} />;
  }
  if (isFilter) {
    return <Image source={isActive ? images.radioOn() : images.radioOff()} style={styles.icon} />;
  }
  return (
    <View style={[styles.radio, isActive && styles.radioActive]}>
      {isActive && <View style={styles.dot} />}
    </View>
  );
};

type RowButtonProps = {image: ImageSourcePropType; label: string; onPress: () => void};

const RowButton = ({image, label, onPress}: RowButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={label}
    hitSlop={20}
    style={styles.button}
    onPress={onPress}
  >
    <Image source={image} style={styles.icon} />
  </TouchableOpacity>
);

/** One option of a list. */
export const CheckboxItem = memo((props: CheckboxItemProps) => {
  const {id, text, subtitle, description, isActive = false, canRemove, isFilter} = props;
  const {multiSelection, isWithoutBorder, hasSpaceBelow, onPress, onRemove, forceUpdate} = props;
  const hasBorder = !isWithoutBorder && !(isFilter && id === CURRENT_POSITION_ID);
  const explain = () =>
    bottomActionSheetHandler.setHandlerState({title: text, description: description ?? ''});
  const remove = () => onRemove?.(id, () => (isActive ? onPress(id) : forceUpdate?.()));
  return (
    <View style={[styles.row, hasBorder && styles.border, hasSpaceBelow && styles.withSpaceBelow]}>
      <TouchableOpacity
        accessibilityRole={multiSelection ? 'checkbox' : 'radio'}
        aria-checked={isActive}
        accessibilityLabel={text}
        style={styles.option}
        onPress={() => onPress(id)}
      >
        <Mark {...props} />
        <View style={[styles.texts, isFilter && styles.filterTexts]}>
          <Text allowFontScaling={false} style={styles.label}>
            {text}
          </Text>
          {subtitle && <LabelText size="small" text={subtitle} style={styles.subtitle} />}
        </View>
      </TouchableOpacity>
      {description && (
        <RowButton image={images.infoIcon()} label={`About ${text}`} onPress={explain} />
      )}
      {canRemove && (
        <RowButton image={images.closeIconBlackSmall()} label={`Remove ${text}`} onPress={remove} />
      )}
    </View>
  );
});

const styles = createStyles({
  row: {minHeight: ItemHeight, flexDirection: 'row', alignItems: 'center'},
  border: {borderBottomWidth: 1, borderBottomColor: '$frenchLilacLight'},
  withSpaceBelow: {marginBottom: ItemHeight},
  option: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: scaleSizeByHeight(20),
  },
  icon: {width: scaleSize(24), height: scaleSize(24)},
  radio: {
    width: scaleSize(22),
    height: scaleSize(22),
    borderRadius: scaleSize(11),
    borderWidth: 1.5,
    borderColor: '$woodSmoke25',
    backgroundColor: '$white',
    alignItems: 'center',
    justifyContent: 'center',
  },
  radioActive: {borderColor: '$woodSmoke'},
  dot: {
    width: scaleSize(11),
    height: scaleSize(11),
    borderRadius: scaleSize(5.5),
    backgroundColor: '$woodSmoke',
  },
  texts: {flex: 1, marginLeft: scaleSize(12)},
  filterTexts: {marginLeft: scaleSize(18)},
  label: {
    fontFamily: '$brandFontFamily',
    fontSize: scaleSize(16),
    lineHeight: scaleSize(24),
    color: '$woodSmoke',
  },
  subtitle: {marginTop: scaleSize(4)},
  button: {marginLeft: scaleSize(12)},
});
