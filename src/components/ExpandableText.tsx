import {useState} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';
import {cutToTwoLines} from '@/core/utilities/cutToTwoLines';
import {useTextLines} from '@/platform/textLines';
import {strings} from '@/resources/strings';
import {Text} from './texts';

type ExpandableTextProps = {
  text: string;
  /** Collapses the paragraph and keeps it so. */
  shouldResetExpanded?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A white paragraph of two lines with a link to the rest. Another text starts collapsed. */
export const ExpandableText = ({text, shouldResetExpanded = false, style}: ExpandableTextProps) => (
  <View style={style}>
    <Paragraph key={text} text={text} shouldResetExpanded={shouldResetExpanded} />
  </View>
);

const Paragraph = ({text, shouldResetExpanded}: ExpandableTextProps) => {
  const [isExpanded, setExpanded] = useState(false);
  const [cutText, setCutText] = useState<string>();
  if (isExpanded && shouldResetExpanded) {
    setExpanded(false);
  }

  // The link takes room too, so a cut text may be cut again.
  const reportingLines = useTextLines(lines => {
    if (!isExpanded && lines.length > 2) {
      setCutText(cutToTwoLines(lines));
    }
  });

  const isCut = !isExpanded && cutText !== undefined;
  return (
    <Text {...reportingLines} style={styles.paragraph}>
      {isCut ? cutText : text}
      {isCut && (
        <Text accessibilityRole="link" style={styles.more} onPress={() => setExpanded(true)}>
          {strings.more}
        </Text>
      )}
    </Text>
  );
};

const styles = createStyles({
  paragraph: {
    fontFamily: '$brandFontFamily',
    fontSize: scaleSize(14),
    lineHeight: scaleSize(21),
    color: '$white',
  },
  more: {color: '$white4'},
});
