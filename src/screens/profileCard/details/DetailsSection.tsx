import type {ReactNode} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {TitleText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';

type DetailsSectionProps = {title: string; style?: StyleProp<ViewStyle>; children: ReactNode};

export const DetailsSection = ({title, style, children}: DetailsSectionProps) => (
  <View style={style}>
    <TitleText text={title} style={styles.title} />
    {children}
  </View>
);

const styles = createStyles({title: {fontSize: scaleSize(18)}});
