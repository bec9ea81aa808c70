import {memo, useDeferredValue} from 'react';
import {type StyleProp, TouchableOpacity, View, type ViewStyle} from 'react-native';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';

type BubbleCheckboxesListProps = {
  options: {id: string; text: string}[];
  selected: string[];
  handleToggle: (id: string) => void;
  style?: StyleProp<ViewStyle>;
  showErrorBorder?: boolean;
};

/** As many as a phone shows above the button; the others follow when these have been drawn. */
const FIRST_OPTIONS = 34;

/** Many short options, several of which can be chosen. */
export const BubbleCheckboxesList = ({
  options,
  selected,
  handleToggle,
  style,
  showErrorBorder = false,
}: BubbleCheckboxesListProps) => {
  const shownCount = useDeferredValue(options.length, FIRST_OPTIONS);
  return (
    <View style={[styles.group, style]}>
      {options.slice(0, shownCount).map(({id, text}) => (
        <Bubble
          key={id}
          id={id}
          text={text}
          isSelected={selected.includes(id)}
          showErrorBorder={showErrorBorder}
          onToggle={handleToggle}
        />
      ))}
    </View>
  );
};

type BubbleProps = {
  id: string;
  text: string;
  isSelected: boolean;
  showErrorBorder: boolean;
  onToggle: (id: string) => void;
};

const Bubble = memo(({id, text, isSelected, showErrorBorder, onToggle}: BubbleProps) => (
  <TouchableOpacity
    accessibilityRole="checkbox"
    aria-checked={isSelected}
    style={[styles.bubble, isSelected && styles.selected, showErrorBorder && styles.error]}
    onPress={() => onToggle(id)}
  >
    <LabelText size="small" text={text} />
  </TouchableOpacity>
));

const styles = createStyles({
  group: {flexDirection: 'row', flexWrap: 'wrap', columnGap: scaleSize(8), rowGap: scaleSize(12)},
  bubble: {
    borderWidth: 1,
    borderColor: '$frenchLilac',
    borderRadius: scaleSize(100),
    paddingVertical: scaleSize(7),
    paddingHorizontal: scaleSize(15),
  },
  selected: {backgroundColor: '$frenchLilac'},
  error: {borderColor: '$primaryErrorColor'},
});
