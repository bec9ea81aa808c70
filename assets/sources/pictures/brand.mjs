import {emoji} from '../emoji.mjs';
import {rabbitHole} from '../films.mjs';
import {word} from '../letters.mjs';
import {at, box, circle, clip, glow, gradient, ink, jonquil, lavender, lilac, lilacLight, line, main, mist, path, perfume, picture, scatter, shade, white} from '../paint.mjs';
import {cast, person} from '../people.mjs';
import {confetti, envelope, ground, heart, mark, padlock, plane, sparks} from '../things.mjs';

/** An open laptop, 108 wide about its middle; `screen` is drawn 76 by 52 about 0,0. */
const laptop = screen =>
  box(-44, -32, 88, 66, 8, ink) +
  clip('<rect x="-38" y="-26" width="76" height="52" rx="4"/>', screen) +
  path('M-43 31H43L54 51H-54Z', perfume) +
  path('M-37 34H37L41 42H-41Z', lavender) +
  path('M-12 45H12L13.5 49H-13.5Z', lavender) +
  path('M-54 51H54C55 55 53 57 50 57H-50C-53 57 -55 55 -54 51Z', shade(lavender, 0.1));

const arc = (from, to, color) => {
  const point = degrees => {
    const turn = (degrees * Math.PI) / 180;
    return `${(12 + 8.3 * Math.cos(turn)).toFixed(2)} ${(12 + 8.3 * Math.sin(turn)).toFixed(2)}`;
  };
  return `<path d="M${point(from)}A8.3 8.3 0 0 1 ${point(to)}" fill="none" stroke="${color}" stroke-width="4.2"/>`;
};

export default {
  logo: picture(157, 154, at(78.5, 77, mark(), {scale: 1.22})),
  logo_with_black_caption: picture(157, 200, at(78.5, 76, mark(), {scale: 1.22}) + word('ORVEL', 78.5, 192, 29, ink, {font: 'thin', spacing: 6})),
  google_icon: picture(
    24,
    24,
    arc(205, 318, '#EA4335') + arc(148, 206, '#FBBC05') + arc(44, 149, '#34A853') + arc(0, 45, '#4285F4') + box(12, 9.9, 10.15, 4.2, 0, '#4285F4'),
  ),
  apple_icon: picture(
    24,
    24,
    path('M12 7.3C13 7.3 14.4 6.1 16.5 6.1C18.2 6.1 19.8 7 20.7 8.4C18.8 9.5 17.9 11 18 12.9C18.1 15 19.2 16.4 21 17.1C20.2 19.7 18 22.7 15.9 22.7C14.5 22.7 13.8 21.9 12.2 21.9C10.6 21.9 9.8 22.7 8.6 22.7C6 22.7 3 17.6 3 13.3C3 8.9 5.8 6.2 8.5 6.2C10.1 6.2 11.2 7.3 12 7.3Z', ink) +
      path('M12 5.7C11.8 3.4 13.5 1.4 15.7 1.2C16 3.6 14.2 5.6 12 5.7Z', ink),
  ),
  facebook_icon: picture(24, 24, circle(12, 12, 11.5, white) + path('M13.7 23.4V14.9H16.5L17 11.6H13.7V9.6C13.7 8.6 14.2 7.8 15.5 7.8H17.1V5C16.5 4.9 15.6 4.8 14.7 4.8C12 4.8 10.3 6.4 10.3 9.2V11.6H7.4V14.9H10.3V23.4Z', '#4267B2')),
  'password-recovery': picture(
    292,
    253,
    ground(146, 128, 286, lilacLight) +
      envelope(140, 150, 200, {turn: -5, color: perfume, letter: at(-38, -58, box(0, 0, 76, 62, 8, white) + at(38, 24, padlock(), {scale: 0.42}))}) +
      plane(238, 62, 62, white, -6) +
      sparks([[44, 62, 30], [262, 178, 22, main], [30, 196, 16, lavender]]),
  ),
  // The film's first moment, which stands in its place until it plays.
  'onboarding-video-preview': rabbitHole(0),
};

export const students = {
  'students/students-splash-screen-image-la': picture(
    375,
    812,
    (() => {
      const sky = gradient([[0, white], [0.5, mist], [1, perfume]]);
      const random = scatter(11);
      return [
        sky.definition,
        box(0, 0, 375, 812, 0, sky.fill),
        glow(187, 560, 260, white, 0.9),
        at(187.5, 200, mark(), {scale: 1.15}),
        word('ORVEL', 187.5, 316, 29, ink, {font: 'thin', spacing: 6}),
        word('Campus', 187.5, 366, 40, ink, {font: 'serif'}),
        confetti(random, 26, 375, 420, [main, jonquil, lavender, lilac]),
        path('M-10 700C60 660 120 690 187 668C260 644 320 690 390 660V820H-10Z', lavender, {opacity: 0.5}),
        at(92, 640, person({...cast.zoe, top: 'tee', color: jonquil}), {scale: 1.1}),
        at(284, 640, person({...cast.sam}), {scale: 1.1}),
        at(188, 660, person({...cast.nia, eye: 'happy'}), {scale: 1.25}),
        emoji('graduation-cap', 188, 594, 104, {turn: -6}),
        emoji('graduation-cap', 288, 582, 88, {turn: 10}),
        path('M-10 772C90 752 280 752 390 772V820H-10Z', main),
      ].join('');
    })(),
  ),
  'students/start-screen/start-screen-laptop': picture(
    117,
    158,
    at(60, 80, laptop(box(-38, -26, 76, 52, 0, jonquil) + at(0, -3, person({...cast.nia, color: main}), {scale: 0.34})), {scale: 0.97, turn: 7}) + heart(99, 26, 30, main, 10) + sparks([[24, 26, 22, main], [26, 146, 14, lavender]]),
  ),
  'students/start-screen/start-screen-heart': picture(
    103,
    136,
    heart(40, 70, 104, main, -14) + heart(38, 66, 60, '#F08CB4', -14) + sparks([[90, 22, 20], [84, 120, 14, main]]),
  ),
  'students/start-screen/start-screen-arrows-2': picture(
    246,
    90,
    line('M8 8C6 38 24 62 58 74M58 74L42 78M58 74L48 60', ink, 2.4) + line('M238 8C240 38 222 62 188 74M188 74L204 78M188 74L198 60', ink, 2.4),
  ),
  'students/start-screen/start-screen-flight': picture(
    153,
    153,
    line('M12 138C46 146 78 128 74 100C70 78 44 84 50 102C56 120 92 108 104 76', ink, 2.2, {'stroke-dasharray': '1 7'}) + plane(112, 46, 78, perfume) + heart(26, 60, 18, main, -12),
  ),
};
