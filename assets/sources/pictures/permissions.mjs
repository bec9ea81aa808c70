import {at, box, circle, ink, jonquil, lavender, lilac, lilacLight, line, main, oval, path, perfume, picture, shade, white} from '../paint.mjs';
import {cast, person, portrait} from '../people.mjs';
import {face, selfieArm} from '../scenes.mjs';
import {badge, ground, groundWith, hearts, phone, pin, shield, sparks} from '../things.mjs';

/** Streets seen from above, as a map shows them. */
const map = (width, height) =>
  box(0, 0, width, height, 0, '#F6EDFA') +
  path(`M0 ${height * 0.62}C${width * 0.3} ${height * 0.5} ${width * 0.5} ${height * 0.74} ${width} ${height * 0.56}V${height * 0.7}C${width * 0.6} ${height * 0.86} ${width * 0.3} ${height * 0.64} 0 ${height * 0.76}Z`, '#CDE5FF') +
  box(width * 0.62, height * 0.12, width * 0.3, height * 0.22, 8, '#D3F7D6') +
  box(width * 0.06, height * 0.86, width * 0.34, height * 0.2, 8, '#D3F7D6') +
  line(`M${width * 0.3} 0V${height}M0 ${height * 0.36}H${width}M${width * 0.56} ${height * 0.36}L${width * 0.72} ${height}`, white, width * 0.05);

const mapPhone = (width, height, who) =>
  phone(width, height, map(width * 0.91, height - width * 0.09) + pin(width * 0.3, height * 0.4, width * 0.24, lavender) + pin(width * 0.7, height * 0.82, width * 0.24, ink)) +
  at(width * 0.5, height * 0.66, pin(0, 0, width * 0.92, main, '') + face(who, 0, -width * 0.57, width * 0.46, jonquil, {width: 3}));

const corners = (x, y, width, height, color, size = 16) =>
  line(`M${x} ${y + size}V${y}H${x + size}M${x + width - size} ${y}H${x + width}V${y + size}M${x + width} ${y + height - size}V${y + height}H${x + width - size}M${x + size} ${y + height}H${x}V${y + height - size}`, color, 4);

/** A selfie as the photo check wants it: the face free and a hand that shows two fingers. */
const victory = (x, y, scale, skin) =>
  at(x, y, line('M-5 -6L-11 -34M6 -6L12 -34', skin, 10) + box(-15, -12, 30, 32, 13, skin) + line('M-9 2Q0 8 9 0', shade(skin, 0.22), 2.4), {scale});

const camera = (scale = 1) =>
  at(
    0,
    0,
    path('M-26 -42L-18 -56H18L26 -42Z', ink) + box(-72, -44, 144, 98, 20, ink) + box(-72, -10, 144, 22, 0, lavender) + circle(0, 4, 37, white) + circle(0, 4, 29, '#2B1B2E') + circle(0, 4, 17, main) + circle(-8, -5, 6, white, {opacity: 0.8}) + circle(52, -28, 6, jonquil),
    {scale},
  );

const microphone = () =>
  box(-24, -72, 48, 88, 24, main) + path('M0 -72A24 24 0 0 1 24 -48V-8A24 24 0 0 1 0 16Z', shade(main, 0.14)) + line('M-12 -46H12M-12 -30H12M-12 -14H12', white, 4) + line('M-40 -18V-8A40 40 0 0 0 40 -8V-18M0 33V58M-24 58H24', ink, 8);

const square = (width, height, ground, who, more = '') =>
  picture(width, height, portrait(who, width, height, ground, {corner: 14, zoom: 0.78, more}));

export default {
  'verification-example-girl': square(231, 231, perfume, {...cast.eva, eye: 'open', mouth: 'grin'}, victory(196, 178, 1.05, '#F8D3BC')),
  'verification-declined-example': picture(
    156,
    241,
    at(0, 0, portrait({...cast.max, top: 'tee', color: ink}, 152, 222, '#DADBE0', {corner: 16, more: oval(76, 96, 26, 9, ink) + line('M48 92H104', ink, 5) + circle(64, 97, 12, ink) + circle(88, 97, 12, ink)})) + badge(78, 220, 40, '#FF3B30', 'cross'),
  ),
  'verification-approved-example': picture(
    156,
    241,
    portrait({...cast.max, top: 'tee', color: ink}, 152, 222, perfume, {corner: 16, more: victory(128, 176, 0.82, '#F8D3BC')}) + badge(78, 220, 40, '#00C376'),
  ),
  'verification-woman-illustration': picture(
    370,
    182,
    groundWith(186, 100, 300, lilacLight, at(150, 92, person({...cast.nia, eye: 'happy'}) + selfieArm(cast.nia), {scale: 0.74}), {squeeze: 0.62}) + shield(282, 84, 84, main, line('M-19 -2L-5 13L21 -16', white, 10)) + sparks([[60, 54, 26], [334, 140, 18, main], [236, 28, 14, lavender]]),
  ),
  'location-request': picture(219, 219, ground(110, 112, 214, perfume) + at(62, 22, mapPhone(96, 180, cast.ivy)) + sparks([[36, 56, 24], [190, 166, 20, main]]) + hearts([[186, 60, 26, main, 12]])),
  'location-request-2': picture(
    345,
    375,
    ground(172, 190, 336, perfume) + at(104, 26, mapPhone(144, 300, cast.mia)) + face(cast.kai, 58, 130, 72, jonquil, {turn: -6}) + face(cast.ada, 296, 250, 76, lilac, {turn: 6}) + line('M84 160C100 182 112 186 128 186M264 236C250 226 244 218 238 210', ink, 2.6, {'stroke-dasharray': '1 8'}) + hearts([[290, 84, 40, main, 14], [56, 262, 28, lavender, -12]]) + sparks([[46, 56, 28], [312, 322, 20, main]]),
  ),
  'banner-allow-location': picture(112, 82, ground(66, 50, 108, lilacLight, {squeeze: 0.86}) + pin(66, 74, 66, main) + pin(30, 70, 34, lavender) + sparks([[100, 22, 16]])),
  'camera-request-image': picture(264, 246, ground(132, 124, 256, perfume) + at(132, 130, camera(1.08), {turn: -5}) + corners(34, 34, 196, 182, main, 26) + sparks([[52, 54, 26], [220, 196, 20, white]])),
  'microphone-request-image': picture(
    276,
    215,
    ground(138, 108, 266, perfume, {squeeze: 0.92}) + at(138, 112, microphone(), {scale: 1.16}) + [[-1, 68], [1, 208]].map(([side, x]) => line(`M${x} 78V128M${x + side * 18} 62V144M${x + side * 36} 88V118`, side < 0 ? white : main, 8)).join('') + sparks([[52, 40, 24], [232, 176, 18, main]]),
  ),
};
