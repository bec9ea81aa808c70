import {Text} from '@/components/texts/Text';
import {createStyles} from '../theme';
import {EMPHASIS_TAG} from './textMarkup';

/** One text run in which "<b>", "<i>" and "<bi>" stand for bold, italic and both. */
export const processHTMLString = (text: string) => {
  // Texts stand at even places, the tags between them at odd ones.
  const parts = text.split(EMPHASIS_TAG);
  return (
    <Text>
      {parts.map((part, index) => {
        const tag = parts[index - 1]?.replace(/[<>]/g, '') ?? '';
        if (index % 2 === 1 || !part) {
          return null;
        }
        return tag in styles ? (
          <Text key={index} style={styles[tag as keyof typeof styles]}>
            {part}
          </Text>
        ) : (
          part
        );
      })}
    </Text>
  );
};

const styles = createStyles({
  b: {fontWeight: '700'},
  i: {fontStyle: 'italic'},
  bi: {fontWeight: '700', fontStyle: 'italic'},
});
