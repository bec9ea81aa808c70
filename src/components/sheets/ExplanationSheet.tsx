import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {ActionSheet} from './ActionSheet';

type ExplanationSheetProps = {
  isOpen: boolean;
  title?: string;
  description?: string;
  close: () => void;
};

export const ExplanationSheet = ({isOpen, title, description, close}: ExplanationSheetProps) => (
  <ActionSheet isOpen={isOpen} close={close} showHandle>
    <TitleText size="small" text={title} style={styles.title} />
    <LabelText text={description} />
  </ActionSheet>
);

const styles = createStyles({title: {marginRight: scaleSize(24), marginBottom: scaleSize(12)}});
