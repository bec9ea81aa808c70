// What must stand before any other module runs: the entry imports this first.
import 'react-native-gesture-handler';
import {LogBox} from 'react-native';
import '../theme/fonts';

LogBox.ignoreAllLogs();
