import type {ComponentProps} from 'react';
import {NextButtonWithContainer} from '@/components/answers';
import {createStyles} from '@/core/theme';
import {strings} from '@/resources/strings';

/** Docked at the bottom of an editor; "Save" unless it is named. */
export const SaveButton = (props: ComponentProps<typeof NextButtonWithContainer>) => (
  <NextButtonWithContainer title={strings.save} containerStyle={styles.container} {...props} />
);

const styles = createStyles({container: {backgroundColor: '$white'}});
