import {scaleSize} from '@/core/theme';
import {getCardSizeStyle} from './cardSizes';

test.each([
  {rows: [0, 2, 5], widths: [150, 130, 142, 150]},
  {rows: [1, 4, 6], widths: [130, 142, 150, 130]},
  {rows: [3, 1998], widths: [142, 150, 130, 142]},
])('the cards of the rows $rows are $widths wide', ({rows, widths}) => {
  for (const row of rows) {
    expect(widths.map((_, column) => getCardSizeStyle(row, column).width)).toEqual(
      widths.map(scaleSize),
    );
  }
});
