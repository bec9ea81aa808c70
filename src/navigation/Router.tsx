import {NavigationContainer} from '@react-navigation/native';
import {View} from 'react-native';
import {initialWindowMetrics, SafeAreaProvider} from 'react-native-safe-area-context';
import {createStyles} from '@/core/theme';
import {FunctionalAndTrackingServices} from '@/services/components/FunctionalAndTrackingServices';
import {AppLoading} from './AppLoading';
import {NavigationService} from './NavigationService';
import {RootStack} from './root/RootStack';

type RouterProps = {
  /** The application is still starting up. */
  isLoading: boolean;
  /** Undefined until that is known. */
  showStudentsSplash?: boolean;
  onSplashScreenPress: () => void;
};

/** The top of the screen tree: a picture while the application starts, then its screens. */
export const Router = ({isLoading, ...splash}: RouterProps) =>
  isLoading ? (
    <AppLoading {...splash} />
  ) : (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <View style={styles.screen}>
        <NavigationContainer
          ref={NavigationService.setNavigator}
          onReady={NavigationService.onNavigatorReady}
          onStateChange={NavigationService.onNavigationStateChange}
          documentTitle={{enabled: false}}
          navigationInChildEnabled
        >
          <RootStack showStudentsSplash={splash.showStudentsSplash} />
        </NavigationContainer>
        <FunctionalAndTrackingServices />
      </View>
    </SafeAreaProvider>
  );
Router.displayName = 'routing.router';

const styles = createStyles({screen: {flex: 1}});
