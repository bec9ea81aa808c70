import {NavigationContainer, NavigationRouteContext} from '@react-navigation/native';
import {useEffect} from 'react';
import {View} from 'react-native';
import {enableScreens} from 'react-native-screens';
import {BottomActionSheet, VerifiedProfileActionSheet} from '@/components/sheets';
import {safeSubscribe} from '@/core/streams';
import {bottomInset, createStyles, deviceHeight, deviceWidth, top} from '@/core/theme';
import {backButton} from '@/platform/backButton';
import {isBrowser} from '@/platform/isBrowser';
import {setPageTitle} from '@/platform/pageTitle';
import {InsetsProvider} from '@/platform/systemBars/InsetsProvider';
import {NotificationPopup} from '@/screens/inAppNotifications/NotificationPopup';
import {FunctionalAndTrackingServices} from '@/services/components/FunctionalAndTrackingServices';
import {NavigationService, Navigator} from './NavigationService';
import {RootStack} from './root/RootStack';

// Screens are plain views.
enableScreens(false);

/** Phones hand their back button to the navigation themselves. */
const goBack = () => {
  const navigator = NavigationService.navigatorRef;
  const canGoBack = Boolean(navigator?.canGoBack());
  if (canGoBack) {
    navigator?.goBack();
  }
  return canGoBack;
};

/** A browser's own back button works, and its tab names the screen: testers and journeys go by it. */
const useBrowserFrame = () =>
  useEffect(() => {
    if (!isBrowser) {
      return;
    }
    const subscription = safeSubscribe(Navigator.shared().currentScreen, name =>
      setPageTitle(name ? `Orvel · ${name}` : 'Orvel'),
    );
    subscription.add(backButton.onPress(goBack));
    return () => subscription.unsubscribe();
  }, []);

/** What stands beside the screens has no route of its own. */
const ROUTE = {key: 'Router', name: 'Router', params: {}};

const METRICS = {
  frame: {x: 0, y: 0, width: deviceWidth, height: deviceHeight},
  insets: {top, right: 0, bottom: bottomInset, left: 0},
};

const NO_TITLE = {enabled: false};

/** The application's screens, with the work that lives as long as they do. */
export const Screens = ({showStudentsSplash}: {showStudentsSplash?: boolean}) => {
  useBrowserFrame();
  return (
    <InsetsProvider metrics={METRICS}>
      <View style={styles.screen}>
        <NavigationContainer
          ref={NavigationService.setNavigator}
          onReady={NavigationService.onNavigatorReady}
          onStateChange={NavigationService.onNavigationStateChange}
          documentTitle={NO_TITLE}
          navigationInChildEnabled
        >
          <RootStack showStudentsSplash={showStudentsSplash} />
        </NavigationContainer>
        <NavigationRouteContext value={ROUTE}>
          <FunctionalAndTrackingServices />
        </NavigationRouteContext>
      </View>
      <BottomActionSheet />
      <VerifiedProfileActionSheet />
      <NotificationPopup />
    </InsetsProvider>
  );
};

const styles = createStyles({screen: {flex: 1}});
