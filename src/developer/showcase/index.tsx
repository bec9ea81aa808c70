import {NavigationContainer} from '@react-navigation/native';
import {createStackNavigator, type StackNavigationOptions} from '@react-navigation/stack';
import {type ComponentType, useEffect} from 'react';
import {ScrollView, View} from 'react-native';
import {Button} from '@/components/buttons';
import {BottomActionSheet, VerifiedProfileActionSheet} from '@/components/sheets';
import {LabelText, LinkButton, TitleText} from '@/components/texts';
import {startApplication} from '@/core/start/startApplication';
import {createStyles, scaleSize} from '@/core/theme';
import {GestureRoot} from '@/platform/gestures';

/**
 * A `*.showcase.tsx` file anywhere below src shows one component in all its forms: its default
 * export is drawn at `?showcase=Name`. With `options` it is opened as a screen over another one.
 */
type ShowcaseFile = {
  default: ComponentType<{navigation: unknown; route: {params?: object}}>;
  options?: StackNavigationOptions | ((screen: {navigation: never}) => StackNavigationOptions);
  params?: object;
};

/** The bundler answers it with the files that are there; the types of Node.js do not know it. */
type BundlerRequire = {
  context: (
    folder: string,
    isRecursive: boolean,
    names: RegExp,
  ) => {(path: string): ShowcaseFile; keys: () => string[]};
};

const files = (require as unknown as BundlerRequire).context('../../', true, /\.showcase\.tsx$/);

const showcases = new Map(
  files.keys().map(path => [path.replace(/^.*\/(.*)\.showcase\.tsx$/, '$1'), files(path)]),
);

const Stack = createStackNavigator();

const open = (name: string) => {
  const address = new URL(location.href);
  address.searchParams.set('showcase', name);
  location.assign(address);
};

const List = () => (
  <ScrollView contentContainerStyle={styles.list}>
    <TitleText text="Showcase" />
    {[...showcases.keys()].sort().map(name => (
      <LinkButton key={name} title={name} onPress={() => open(name)} />
    ))}
  </ScrollView>
);

/** What lies below a modal, so that its transparency can be judged. */
const ScreenBelow = ({navigation}: {navigation: {navigate: (name: string) => void}}) => {
  useEffect(() => navigation.navigate('Shown'), [navigation]);
  return (
    <View style={styles.below}>
      <TitleText text="The screen below" />
      <LabelText text="It shows through where the modal lets it." />
      <Button title="Open" onPress={() => navigation.navigate('Shown')} />
    </View>
  );
};

export const Showcase = () => {
  startApplication(false);
  const name = new URLSearchParams(location.search).get('showcase') ?? '';
  const shown = showcases.get(name);
  return (
    <GestureRoot style={styles.root}>
      <NavigationContainer documentTitle={{enabled: false}}>
        <Stack.Navigator screenOptions={{headerShown: false, cardStyle: styles.root}}>
          {shown?.options && <Stack.Screen name="Below" component={ScreenBelow as ComponentType} />}
          <Stack.Screen
            name="Shown"
            component={(shown?.default ?? List) as ComponentType}
            initialParams={shown?.params}
            options={shown?.options as StackNavigationOptions}
          />
        </Stack.Navigator>
      </NavigationContainer>
      <BottomActionSheet />
      <VerifiedProfileActionSheet />
    </GestureRoot>
  );
};

const styles = createStyles({
  root: {flex: 1, backgroundColor: '$white'},
  list: {padding: scaleSize(24), gap: scaleSize(16), alignItems: 'flex-start'},
  below: {flex: 1, justifyContent: 'space-between', padding: scaleSize(24)},
});
