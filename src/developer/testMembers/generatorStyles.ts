import {createStyles} from '@/core/theme';

export const styles = createStyles({
  row: {flexDirection: 'row', alignItems: 'center'},
  label: {flex: 1},
  fields: {gap: 20},
  camera: {height: 360, backgroundColor: '$black'},
  preview: {flex: 1},
  shutter: {position: 'absolute', left: 24, right: 24, bottom: 56},
});
