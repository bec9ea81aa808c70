type Dated = {created?: string};

/** All moments are in UTC; those of photos that this device has added lack the final "Z". */
const moment = ({created = ''}: Dated) => created.replace(/Z$/, '');

const compare = (one: Dated, other: Dated) => {
  const [first, second] = [moment(one), moment(other)];
  return first === second ? 0 : first < second ? -1 : 1;
};

// What has no date counts as the oldest; equals keep their order.

export const oldestFirst = <Item extends Dated>(media: readonly Item[] = []) =>
  [...media].sort(compare);

export const newestFirst = <Item extends Dated>(media: readonly Item[] = []) =>
  [...media].sort((one, other) => compare(other, one));
