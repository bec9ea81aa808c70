/*
 * Draws the bubble that the notices share, in the colour of the message's side, with an optional
 * icon before the words.
 */
import type {ReactNode} from 'react';
import {Image, type ImageSourcePropType, View} from 'react-native';
import {Text} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {bubbleRadius, messageStyles, sideOf} from '../messageStyles';

/**
 * The children are put inside a `Text`, so a nested `Text`, such as a link, flows on with the
 * words around it.
 */
type NoticeProps = {outgoing: boolean; icon?: ImageSourcePropType; children: ReactNode};

/** The pale bubble that stands for what is not there. Beside an icon its words are smaller. */
export const Notice = ({outgoing, icon, children}: NoticeProps) => (
  <View style={[styles.box, sideOf(outgoing).colour]}>
    {icon && <Image source={icon} style={messageStyles.icon} />}
    <Text
      allowFontScaling={false}
      style={[icon ? messageStyles.smallText : messageStyles.text, messageStyles.shrinking]}
    >
      {children}
    </Text>
  </View>
);

/**
 * The opacity is set on the whole box, so it fades the icon and the words along with the ground.
 */
const styles = createStyles({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(10),
    padding: scaleSize(15),
    borderRadius: bubbleRadius,
    opacity: 0.5,
  },
});
