import {readdirSync, readFileSync, writeFileSync} from 'node:fs';
import {join, sep} from 'node:path';

/** The faces of the name and the motto (src/components/LogoBlock.tsx, src/core/theme/fonts.web.ts). */
const FACES = [
  ['poppins', '200', 'poppins-latin-200-normal'],
  ['Playfair Display', '700', 'playfair-display-latin-700-normal'],
];

/**
 * Lets the built page load the faces of the first picture while it waits for the script. Otherwise
 * the browser first looks up the system's fonts and sets the text in those. Only the build knows
 * the files' names.
 */
export const loadFontsEarly = folder => {
  const files = readdirSync(folder, {recursive: true});
  const faces = FACES.map(([family, weight, name]) => {
    const file = files.find(each => each.includes(name));
    if (!file) {
      throw new Error(`The font ${name} is not in the build`);
    }
    return [family, weight, `url("/${file.replaceAll(sep, '/')}")`];
  });
  const script = `<script id="early-fonts">
      for (const [family, weight, source] of ${JSON.stringify(faces)}) {
        const face = new FontFace(family, source, {weight, display: 'swap'});
        document.fonts.add(face);
        face.load().catch(() => {});
      }
    </script>`;
  const page = join(folder, 'index.html');
  writeFileSync(page, readFileSync(page, 'utf8').replace('</head>', `${script}</head>`));
};
