import {icon} from '../icons.mjs';
import {word} from '../letters.mjs';
import {line, picture, white} from '../paint.mjs';

/** A watch's ring with a gap, round the seconds that a picture stays. */
const seconds = (text, size) =>
  picture(
    30,
    30,
    line('M15 3.6A11.4 11.4 0 1 1 6.9 7', white, 2) + line('M15 3.6V1.4M12.6 1.2H17.4', white, 2) + word(text, 15, 15 + size * 0.36, size, white),
  );

const names = {
  '100ms': ['0.1', 9],
  '250ms': ['.25', 9],
  '500ms': ['0.5', 9],
  ...Object.fromEntries(Array.from({length: 10}, (_, i) => [`${i + 1}s`, [`${i + 1}`, i === 9 ? 11 : 13]])),
};

const tool = name => icon(name, {size: 30, color: white, inset: 3});

export default {
  ...Object.fromEntries(Object.entries(names).map(([name, [text, size]]) => [`camera/${name}`, seconds(text, size)])),
  'camera/show-once': tool('eye'),
  'camera/keep-in-chat': tool('infinity'),
  'camera/disappearing-message-seen': icon('timer-off'),
  'camera/camera-roll-icon': icon('images', {color: white}),
  'camera/rotate-icon': tool('refresh-cw'),
  'camera/loop-on': tool('repeat'),
  'camera/loop-off': tool('repeat-off'),
  'camera/sound-on': tool('volume-2'),
  'camera/sound-off': tool('volume-x'),
};
