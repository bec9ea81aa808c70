import {LabelText} from '@/components/texts';
import {strings} from '@/resources/strings';

type PageCounterProps = {page: number; pagesCount: number; color: string};

/** "3 of 7" for the page with the index 2. */
export const PageCounter = ({page, pagesCount, color}: PageCounterProps) => (
  <LabelText
    text={`${page + 1}${strings.formatString(strings['gallery-screen-title-format'], pagesCount)}`}
    style={{color, fontWeight: '600'}}
  />
);
