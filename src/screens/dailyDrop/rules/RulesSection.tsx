/*
 * Lays out one section of rules: an optional title, an optional subtitle, and the lines of
 * `content` as a bulleted list.
 */
import {View} from 'react-native';
import type {DailyDropRulesSection} from '@/api/namespaces/benefits';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';

/**
 * The text of a line is also its React key, so the lines of one section must differ. The subtitle
 * gets its lower margin when `content` is given, and an empty array counts as given.
 */
export const RulesSection = ({title, subtitle, content}: DailyDropRulesSection) => (
  <View>
    {title ? <LabelText text={title} style={styles.title} /> : null}
    {subtitle ? <LabelText text={subtitle} style={content && styles.aboveLines} /> : null}
    {content?.map(text => (
      <View key={text} style={styles.line}>
        <View style={styles.dot} />
        <LabelText text={text} style={styles.lineText} />
      </View>
    ))}
  </View>
);

/**
 * Half of this is the radius, which turns the square into a circle.
 */
const DOT = scaleSize(4);

const styles = createStyles({
  title: {fontWeight: '600'},
  aboveLines: {marginBottom: scaleSize(4)},
  line: {flexDirection: 'row'},
  dot: {
    width: DOT,
    height: DOT,
    margin: scaleSize(10),
    borderRadius: DOT / 2,
    backgroundColor: '$black',
  },
  lineText: {flex: 1},
});
