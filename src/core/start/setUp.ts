// What must stand before any other module runs: the entry imports this first.
import './loadParts';
import '@/platform/gestures';
import {LogBox} from 'react-native';
import '../theme/fonts';

LogBox.ignoreAllLogs();
// Libraries warn in every start of things that the application means to do.
// oxlint-disable-next-line no-console
console.warn = () => {};
