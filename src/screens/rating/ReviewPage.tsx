import type {ReactNode} from 'react';
import {ScrollView, View} from 'react-native';
import {Button} from '@/components/buttons';
import {LabelText, TitleText} from '@/components/texts';
import {bottomInset, createStyles, scaleSize} from '@/core/theme';

type ReviewPageProps = {
  title: string;
  subtitle: string;
  buttonTitle: string;
  isBusy: boolean;
  onPress: () => void;
  /** The picture between the texts and the button. */
  children: ReactNode;
};

export const ReviewPage = (props: ReviewPageProps) => (
  <View style={styles.screen}>
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      <TitleText text={props.title} style={styles.text} />
      <LabelText text={props.subtitle} style={styles.text} />
      <View style={styles.picture}>{props.children}</View>
    </ScrollView>
    <Button title={props.buttonTitle} loading={props.isBusy} onPress={props.onPress} />
  </View>
);

const styles = createStyles({
  screen: {
    flex: 1,
    paddingHorizontal: scaleSize(24),
    paddingBottom: bottomInset + scaleSize(16),
    backgroundColor: '$white',
  },
  content: {flexGrow: 1, gap: scaleSize(12)},
  text: {textAlign: 'center'},
  picture: {flexGrow: 1, alignItems: 'center', justifyContent: 'center'},
});
