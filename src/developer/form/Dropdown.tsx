import {useState} from 'react';
import {Image, ScrollView, TouchableOpacity, View} from 'react-native';
import {TextInput} from '@/components/inputs/TextInput';
import {LabelText} from '@/components/texts';
import {createStyles} from '@/core/theme';
import {images} from '@/resources/images';

export type DropdownItem = {label: string; value: string};

type DropdownProps = {
  items: DropdownItem[];
  /** A list means several choices; they show as badges, and the dropdown stays open. */
  value: string | string[] | undefined;
  placeholder: string;
  infoLabel?: string;
  /** Also hears of a chosen value that is pressed again. */
  onChoose: (value: string) => void;
  /** Adds a search field, whose text can be chosen as a new item. */
  onAddItem?: (item: DropdownItem) => void;
};

/** A field whose choices open below it. */
export const Dropdown = ({
  items,
  value,
  placeholder,
  infoLabel,
  onChoose,
  onAddItem,
}: DropdownProps) => {
  const [isOpen, setOpen] = useState(false);
  const [search, setSearch] = useState('');
  const isMultiple = Array.isArray(value);
  const chosen = [value || []].flat();
  const typed = search.trim();
  const found = items.filter(({label}) => label.toLowerCase().includes(typed.toLowerCase()));
  const custom =
    typed && !items.some(item => item.value === typed) ? {label: typed, value: typed} : undefined;

  const choose = (item: DropdownItem) => {
    if (item === custom) {
      onAddItem?.(item);
    }
    onChoose(item.value);
    setSearch('');
    setOpen(isMultiple);
  };

  return (
    <View style={styles.frame}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={placeholder}
        aria-expanded={isOpen}
        style={styles.field}
        onPress={() => setOpen(!isOpen)}
      >
        <View style={styles.chosen}>
          {chosen.length === 0 && <LabelText text={placeholder} size="small" type="info" />}
          {chosen.map(one => (
            <LabelText
              key={one}
              text={items.find(item => item.value === one)?.label ?? one}
              size="small"
              style={isMultiple && styles.badge}
            />
          ))}
        </View>
        <Image source={images.arrowBottom()} style={[styles.arrow, isOpen && styles.arrowUp]} />
      </TouchableOpacity>
      {isOpen && onAddItem && (
        <TextInput
          placeholder="Search or type an address"
          autoCapitalize="none"
          autoCorrect={false}
          spellCheck={false}
          value={search}
          style={styles.search}
          onChangeText={setSearch}
        />
      )}
      {isOpen && (
        <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" style={styles.list}>
          {(custom ? [...found, custom] : found).map(item => (
            <TouchableOpacity
              key={item.label}
              accessibilityRole={isMultiple ? 'checkbox' : 'radio'}
              aria-checked={chosen.includes(item.value)}
              style={[styles.item, chosen.includes(item.value) && styles.chosenItem]}
              onPress={() => choose(item)}
            >
              <LabelText text={item.label} size="small" />
            </TouchableOpacity>
          ))}
        </ScrollView>
      )}
      {infoLabel && <LabelText text={infoLabel} type="info" style={styles.infoLabel} />}
    </View>
  );
};
Dropdown.displayName = 'components.dropdown';

const styles = createStyles({
  frame: {borderWidth: 1, borderColor: '$brandPlaceholderColor', borderRadius: 14},
  field: {flexDirection: 'row', alignItems: 'center', minHeight: 52, padding: 12},
  chosen: {flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 4},
  badge: {paddingHorizontal: 8, borderRadius: 10, backgroundColor: '$perfume'},
  arrow: {width: 24, height: 24},
  arrowUp: {transform: [{rotate: '180deg'}]},
  search: {width: 'auto', marginHorizontal: 8},
  list: {maxHeight: 220, marginVertical: 8},
  item: {paddingHorizontal: 12, paddingVertical: 10},
  chosenItem: {backgroundColor: '$perfume'},
  infoLabel: {
    position: 'absolute',
    top: -9,
    left: 16,
    paddingHorizontal: 4,
    fontSize: 10,
    lineHeight: 16,
    backgroundColor: '$white',
  },
});
