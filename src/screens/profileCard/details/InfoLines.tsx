import {LabelText} from '@/components/texts';

/** The lines that are not empty, one under another. */
export const InfoLines = ({lines}: {lines: string[]}) =>
  lines.filter(Boolean).map(line => <LabelText key={line} size="small" text={line} />);
