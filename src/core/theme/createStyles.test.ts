import {createStyles} from './createStyles';

test('tokens stand for the theme, also where a sheet computes with them', () => {
  expect(
    createStyles({title: {color: '$brandColor', fontFamily: '$brandFontFamily'}}).title,
  ).toEqual({
    color: '#ffffff',
    fontFamily: 'Poppins',
  });
  expect(createStyles($ => ({bar: {height: $.$navigationHeaderButtonSize / 2}})).bar.height).toBe(
    22,
  );
});

test('an unknown token is told while the sheet is made', () => {
  expect(() => createStyles({title: {color: '$nowhere' as '$black'}})).toThrow('$nowhere');
});
