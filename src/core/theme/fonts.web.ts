import playfair500 from '@fontsource/playfair-display/files/playfair-display-latin-500-normal.woff2';
import playfair700 from '@fontsource/playfair-display/files/playfair-display-latin-700-normal.woff2';
import poppins200 from '@fontsource/poppins/files/poppins-latin-200-normal.woff2';
import poppins400 from '@fontsource/poppins/files/poppins-latin-400-normal.woff2';
import poppins500 from '@fontsource/poppins/files/poppins-latin-500-normal.woff2';
import poppins600 from '@fontsource/poppins/files/poppins-latin-600-normal.woff2';
import poppins700 from '@fontsource/poppins/files/poppins-latin-700-normal.woff2';
import {afterDrawing} from '../afterDrawing';
import {ignoreFailure} from '../guard';
import {appTheme} from './appTheme';

const faces: [family: string, weight: number, address: string][] = [
  [appTheme.$brandFontFamily, 200, poppins200],
  [appTheme.$brandFontFamily, 400, poppins400],
  [appTheme.$brandFontFamily, 500, poppins500],
  [appTheme.$brandFontFamily, 600, poppins600],
  [appTheme.$brandFontFamily, 700, poppins700],
  [appTheme.$mainTitleFontFamily, 500, playfair500],
  [appTheme.$mainTitleFontFamily, 700, playfair700],
];

const style = document.createElement('style');
style.textContent = faces
  .map(
    ([family, weight, address]) =>
      `@font-face{font-family:"${family}";font-weight:${weight};font-display:swap;src:url("${address}") format("woff2")}`,
  )
  .join('');
document.head.append(style);

// A browser fetches a face with the first text in it. These are for buttons that come in later, so
// they follow the first picture, whose own faces the page loads (scripts/lib/loadFontsEarly.mjs).
const loadButtonFaces = () => {
  for (const weight of [400, 600]) {
    document.fonts.load(`${weight} 16px "${appTheme.$brandFontFamily}"`).catch(ignoreFailure);
  }
};
window.addEventListener('load', () => afterDrawing(loadButtonFaces));
