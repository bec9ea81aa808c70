export {appTheme, type ThemeToken} from './appTheme';
export {createStyles, type Style} from './createStyles';
export {DisplayPlace} from './displayPlace';
export * from './layout';
export {snapIntervalOf} from './snapIntervalOf';
