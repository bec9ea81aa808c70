/*
 * Combines a search field with a row that changes with the focus. Typed text and tapped topics
 * take the same path: the text is remembered here and, unless empty, passed to the parent. The
 * parent also owns the focus flag, so focusing and cancelling are only reported upwards, and the
 * field follows when the flag comes back changed.
 */
import {useEffect, useRef, useState} from 'react';
import {Image, TextInput, TouchableOpacity, View} from 'react-native';
import {LabelText} from '@/components/texts';
import {appTheme, createStyles, defaultIconSize, hitSlop, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';

type GifsHeaderProps = {
  searchBarFocused: boolean;
  onSearch: (query: string) => void;
  onFocus: () => void;
  onCancel: () => void;
};

/**
 * Each topic is both the label and the query that is sent. It is marked as chosen when it equals
 * the current query exactly, so typing "Love" marks it as well.
 */
const TOPICS = ['Hello', 'Love', 'Lol', 'Omg'];

/** The search field, beside it the quick topics or, while it has the focus, the way out of it. */
export const GifsHeader = ({searchBarFocused, onSearch, onFocus, onCancel}: GifsHeaderProps) => {
  // The field has no `value`, so it keeps its own text, and this ref is used only to take the
  // focus away.
  const field = useRef<TextInput>(null);
  // A topic is searched for without standing in the field.
  const [query, setQuery] = useState('');
  // Clearing the field resets the query, and with it the chosen topic, but starts no search; the
  // results of the last one stay in the list.
  const search = (text: string) => {
    setQuery(text);
    if (text) {
      onSearch(text);
    }
  };

  // Cancel does not blur the field directly. The parent sets the flag to false, and this effect
  // then takes the focus away, so any other way of leaving the search works too.
  useEffect(() => {
    if (!searchBarFocused) {
      field.current?.blur();
    }
  }, [searchBarFocused]);

  return (
    <View style={styles.header}>
      <View style={styles.search}>
        <TextInput
          ref={field}
          accessibilityLabel={strings.search}
          placeholder={searchBarFocused ? '' : strings.search}
          placeholderTextColor={appTheme.$newTextInputPlaceholderColor}
          allowFontScaling={false}
          autoCorrect={false}
          returnKeyType="search"
          style={styles.field}
          onChangeText={search}
          onFocus={onFocus}
        />
        <View style={styles.hints}>
          <Image source={images.magnifierIcon()} style={styles.magnifier} />
          {searchBarFocused && !query && (
            <LabelText size="small" type="info" text={strings['search-by-giphy']} />
          )}
        </View>
      </View>
      {searchBarFocused ? (
        <TouchableOpacity accessibilityRole="button" hitSlop={hitSlop} onPress={onCancel}>
          <LabelText size="small" text={strings.cancel} style={styles.cancel} />
        </TouchableOpacity>
      ) : (
        TOPICS.map(topic => (
          <TouchableOpacity
            key={topic}
            accessibilityRole="button"
            aria-selected={topic === query}
            style={[styles.topic, topic === query && styles.chosenTopic]}
            onPress={() => search(topic)}
          >
            <LabelText size="small" text={topic} />
          </TouchableOpacity>
        ))
      )}
    </View>
  );
};

/**
 * Shared by the field, the hints laid over it and the topics, so that they line up.
 */
const HEIGHT = scaleSize(36);
const RADIUS = scaleSize(12);
/**
 * Stands on both sides of the magnifier. The field's left padding is the icon plus two of these
 * gaps, so typed text begins just after the icon. The hints let touches through to the field below
 * them.
 */
const ICON_GAP = scaleSize(6);

const styles = createStyles({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(6),
    paddingRight: 6,
    paddingBottom: scaleSize(12),
  },
  search: {flex: 1},
  field: {
    width: '100%',
    height: HEIGHT,
    paddingVertical: 0,
    paddingLeft: defaultIconSize + 2 * ICON_GAP,
    paddingRight: ICON_GAP,
    borderRadius: RADIUS,
    outlineStyle: 'solid',
    outlineWidth: 0,
    backgroundColor: '$wildSand',
    fontFamily: '$brandFontFamily',
    fontSize: scaleSize(14),
    color: '$inputTextColor',
  },
  hints: {
    position: 'absolute',
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    pointerEvents: 'none',
  },
  magnifier: {width: defaultIconSize, height: defaultIconSize, marginHorizontal: ICON_GAP},
  cancel: {marginLeft: scaleSize(6)},
  topic: {
    height: HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: scaleSize(10),
    borderRadius: RADIUS,
    backgroundColor: '$wildSand',
  },
  chosenTopic: {backgroundColor: '$frenchLilacLight'},
});
