/**
 * Keeps the texts of three pages and renders one of them as a complete HTML document. The keys of
 * this object are both the list of names and the type that the renderer accepts, so a page added
 * here appears in both.
 */
const PAGES = {
  terms: {
    title: 'Terms of Use',
    paragraphs: [
      'This is Orvel on a machine of its own, for trying it out. Nothing here costs money, and nobody but you can read what you write.',
      'You have to be 18 or older to use Orvel. Be kind, be honest about who you are, and take a no for a no.',
      'Members who harass others, pretend to be somebody else or try to sell things lose their account.',
    ],
  },
  policy: {
    title: 'Privacy Policy',
    paragraphs: [
      'Whatever you enter stays in the memory of this machine and is gone as soon as the server stops.',
      'Other members see your profile, your public photos and how far away you are, never your exact place or your e-mail address.',
      'When you delete your account, your photos and messages go with it.',
    ],
  },
  'photo-guide': {
    title: 'Profile Picture Guide',
    paragraphs: [
      'Begin with a recent photo of you alone, in good light, with your face in view.',
      'Then show what your days look like: a place that you love, your pet, something that you cooked.',
      'Leave out children, contact details and pictures of other people. Revealing photos are blurred for everybody but your contacts.',
    ],
  },
};

/**
 * `Object.keys` is typed as plain strings; the cast holds because the object is a literal that
 * nothing here extends.
 */
export const PAGE_NAMES = Object.keys(PAGES) as (keyof typeof PAGES)[];

/** The pages of the web site that the application links to. */
export const legalPage = (name: keyof typeof PAGES) => {
  // A name that is no key would throw here, so check text from outside against `PAGE_NAMES` first.
  const {title, paragraphs} = PAGES[name];
  // Titles and paragraphs go in as HTML, so a literal "<" or "&" in them has to be written as an
  // entity.
  return `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title} · Orvel</title>
<style>
body {font: 16px/1.5 system-ui, sans-serif; max-width: 40rem; margin: 0 auto; padding: 24px; color: #222}
h1 {font-size: 24px}
</style>
</head>
<body>
<h1>${title}</h1>
${paragraphs.map(text => `<p>${text}</p>`).join('\n')}
</body>
</html>
`;
};
