/*
 * Draws the tab bar's background as an SVG of two equal rounded rectangles, one filled and one
 * only outlined. Both gradients use the drawing's own units, so they don't stretch with the bar.
 * The fill starts well above it: the top left corner is already about 0.49 of the way to lilac.
 */
import {type StyleProp, View, type ViewStyle} from 'react-native';
import Svg, {Defs, LinearGradient, Rect, Stop} from 'react-native-svg';

/**
 * A stroke is centred on its outline; starting at 0.5 keeps the left and top lines whole.
 */
const shape = {x: 0.5, y: 0.5, width: '100%', height: '100%', rx: 19.5};

/** White to lilac, with a light edge. */
export const TabBarGradientBackground = ({style}: {style?: StyleProp<ViewStyle>}) => (
  <View style={style}>
    <Svg width="100%" height="100%">
      <Defs>
        <LinearGradient
          id="tabBarFill"
          gradientUnits="userSpaceOnUse"
          x1={30.5542}
          y1={-122.755}
          x2={128.817}
          y2={4.60533}
        >
          <Stop offset={0} stopColor="white" />
          <Stop offset={1} stopColor="#F2DAF5" />
        </LinearGradient>
        <LinearGradient
          id="tabBarEdge"
          gradientUnits="userSpaceOnUse"
          x1={36.336}
          y1={-56.7964}
          x2={139.203}
          y2={51.9033}
        >
          <Stop offset={0} stopColor="white" stopOpacity={0.56} />
          <Stop offset={1} stopColor="white" stopOpacity={0.46} />
        </LinearGradient>
      </Defs>
      <Rect {...shape} fill="url(#tabBarFill)" />
      <Rect {...shape} fill="none" stroke="url(#tabBarEdge)" />
    </Svg>
  </View>
);
