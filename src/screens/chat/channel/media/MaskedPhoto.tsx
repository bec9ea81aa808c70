/*
 * Draws a photo cut to an uneven outline by an SVG clip path. The picture is cropped to fill the
 * box, whatever its own proportions are.
 */
import {useId} from 'react';
import Svg, {ClipPath, Defs, Image, Path} from 'react-native-svg';

/**
 * OUTLINE is drawn in these coordinates, so a new size needs a new path. The moderated photo's
 * stamps are placed in a box of this size too.
 */
export const maskedPhotoSize = {width: 183, height: 225};

/** A rectangle as scissors leave it. */
const OUTLINE =
  'M15 4C34 1 52 6 73 3S117 1 136 4 163 1 171 4Q180 7 180 18C182 39 177 58 180 80S183 124 179 146 ' +
  '183 191 180 208Q178 221 166 221C146 224 128 219 106 222S62 224 45 221 24 224 14 221Q3 218 3 206' +
  'C1 186 6 167 3 144S1 101 4 79 0 35 3 18Q4 6 15 4Z';

export const MaskedPhoto = ({imageSource}: {imageSource: string}) => {
  const {width, height} = maskedPhotoSize;
  // Each instance has its own id, so photos on one screen do not share a clip path. Characters
  // such as ':' in React's id are removed because the id is used inside url(#...).
  const outline = `outline${useId().replace(/\W/g, '')}`;
  return (
    <Svg width={width} height={height} viewBox={`0 0 ${width} ${height}`} fill="none">
      <Defs>
        <ClipPath id={outline}>
          <Path d={OUTLINE} />
        </ClipPath>
      </Defs>
      <Image
        href={{uri: imageSource}}
        width={width}
        height={height}
        preserveAspectRatio="xMidYMid slice"
        clipPath={`url(#${outline})`}
      />
    </Svg>
  );
};
