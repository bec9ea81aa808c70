/** A text that came back unpaid. */
export type Returned = {tag: string; content: string};

/** `returned` are the texts that were last put at the beginning of `text`. */
export type Draft = {text: string; returned: Returned[]};

const linesOf = (returned: Returned[]) => returned.map(({content}) => content).join('\n');

/** A tag ends with the time of writing; the message's timestamp moves with a late answer. */
const writtenAt = ({tag}: Returned) => Number(tag.split('_').at(-1));

/** Returned texts stand before what the member has typed since, the oldest first. */
export const withReturned = (draft: Draft, fresh: Returned[]): Draft => {
  const former = linesOf(draft.returned);
  const isUntouched = former !== '' && `${draft.text}\n`.startsWith(`${former}\n`);
  const typed = isUntouched ? draft.text.slice(former.length + 1) : draft.text;
  const returned = [...(isUntouched ? draft.returned : []), ...fresh].sort(
    (a, b) => writtenAt(a) - writtenAt(b),
  );
  return {text: [linesOf(returned), typed].filter(Boolean).join('\n'), returned};
};

/** A send may wait for a like or a warning; what has come into the field meanwhile stays. */
export const withoutSent = (text: string, sent: string) => {
  if (text.startsWith(sent)) {
    return text.slice(sent.length).trimStart();
  }
  return text.endsWith(`\n${sent}`) ? text.slice(0, -sent.length - 1) : text;
};
