import {soundText} from '@/core/utilities/soundText';

export type LabelPart = {text: string; tag?: 'b' | 'del'};

// The content is the shortest one and holds no line break, which "." leaves out by itself.
const TAGGED_PART = /<(b|del)>(.*?)<\/\1>/g;

/** Cuts a label at its "<b>" and "<del>" parts. Tags do not nest; any other markup is text. */
export const parseLabel = (label: string | null): LabelPart[] => {
  const text = soundText(label);
  const parts: LabelPart[] = [];
  let end = 0;
  const addPlain = (until: number) => {
    if (until > end) {
      parts.push({text: text.slice(end, until)});
    }
  };
  for (const match of text.matchAll(TAGGED_PART)) {
    addPlain(match.index);
    parts.push({text: match[2] ?? '', tag: match[1] as LabelPart['tag']});
    end = match.index + match[0].length;
  }
  addPlain(text.length);
  return parts;
};

/** A title has one "<b>" part; what follows a second one is not shown. */
export const parseTitle = (text: string) => {
  const [lead = '', rest = ''] = text.split('<b>');
  const [highlighted = '', tail = ''] = rest.split('</b>');
  return {lead, highlighted, tail};
};
