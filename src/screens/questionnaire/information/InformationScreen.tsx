import type {ReactNode} from 'react';
import {Image, type ImageSourcePropType, ScrollView} from 'react-native';
import {NextButtonWithContainer} from '@/components/answers';
import {TitleText} from '@/components/texts';
import {
  createStyles,
  isSmallScreen,
  isWideScreen,
  type Style,
  scaleSize,
  scaleSizeByHeight,
} from '@/core/theme';
import {useDisabledBackButton} from '@/hooks/focus';
import {QuestionScreenContainer} from '../QuestionScreenContainer';

type InformationScreenProps = {
  title: string;
  /** Below the title; the picture lies behind it. */
  children: ReactNode;
  picture: ImageSourcePropType;
  pictureStyle: Style;
  button: string;
  onPress: () => void;
};

/**
 * How far a picture's lower edge lies above that of the screen, below it when negative. The lower a
 * screen is, the deeper the picture sinks, to leave the text its place.
 */
export const lift = (
  {wide, small, usual}: {wide: number; small: number; usual: number},
  isSmall = isSmallScreen,
) => scaleSizeByHeight(isWideScreen ? wide : isSmall ? small : usual);

/** A picture's own size would win over an aspect ratio. */
export const pictureBox = (width: number, ratio: number) => ({width, height: width / ratio});

/** Tells the new member something and asks for nothing. */
export const InformationScreen = ({
  title,
  children,
  picture,
  pictureStyle,
  button,
  onPress,
}: InformationScreenProps) => {
  useDisabledBackButton();
  return (
    <QuestionScreenContainer>
      <Image source={picture} resizeMode="contain" style={[styles.picture, pictureStyle]} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <TitleText text={title} style={styles.title} />
        {children}
      </ScrollView>
      <NextButtonWithContainer title={button} onPress={onPress} containerStyle={styles.button} />
    </QuestionScreenContainer>
  );
};

const styles = createStyles({
  picture: {position: 'absolute', alignSelf: 'center'},
  content: {
    paddingTop: scaleSize(16),
    paddingHorizontal: scaleSize(24),
    paddingBottom: scaleSizeByHeight(150),
  },
  title: {marginBottom: scaleSizeByHeight(12)},
  button: {paddingTop: 0, borderTopWidth: 0, backgroundColor: 'transparent'},
});
