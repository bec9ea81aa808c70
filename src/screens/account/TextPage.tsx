import type {ReactNode} from 'react';
import {View} from 'react-native';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';

type TextPageProps = {title: string; paragraphs: string[]; children: ReactNode};

/** A heading and its explanation, followed by what the member can do about it. */
export const TextPage = ({title, paragraphs, children}: TextPageProps) => (
  <View style={styles.page}>
    <TitleText size="extraLarge" text={title} />
    {paragraphs.map(text => (
      <LabelText key={text} text={text} />
    ))}
    {children}
  </View>
);

const styles = createStyles({
  page: {flex: 1, gap: scaleSize(16), paddingTop: scaleSize(8), paddingHorizontal: scaleSize(24)},
});
