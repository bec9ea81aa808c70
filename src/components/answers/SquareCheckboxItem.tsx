import {Image, type StyleProp, TouchableOpacity, View, type ViewStyle} from 'react-native';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';

type SquareCheckboxItemProps = {
  active: boolean;
  title: string;
  description?: string;
  style?: StyleProp<ViewStyle>;
  onToggle: () => void;
};

/** A switch with a title and, if need be, an explanation. */
export const SquareCheckboxItem = ({
  active,
  title,
  description,
  style,
  onToggle,
}: SquareCheckboxItemProps) => (
  <TouchableOpacity
    accessibilityRole="checkbox"
    aria-checked={active}
    accessibilityLabel={title}
    style={style}
    onPress={onToggle}
  >
    <View style={styles.line}>
      <Image source={active ? images.checkIconActive() : images.checkIcon()} style={styles.icon} />
      <LabelText text={title} style={styles.title} />
    </View>
    {description && <LabelText text={description} style={styles.description} />}
  </TouchableOpacity>
);

const styles = createStyles({
  line: {flexDirection: 'row', alignItems: 'center'},
  icon: {width: scaleSize(24), height: scaleSize(24), marginRight: scaleSize(16)},
  title: {flex: 1, fontWeight: '700'},
  description: {marginTop: scaleSize(4), marginLeft: scaleSize(40)},
});
