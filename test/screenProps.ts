import type {RouteName} from '@/navigation/routes';
import type {Navigation, ParamsOf, ScreenProps} from '@/navigation/types';

/** What a stack would give to the route's screen; of `navigation` only what the test looks at. */
export const screenProps = <Name extends RouteName>(
  name: Name,
  params: ParamsOf<Name>,
  navigation: object = {},
): ScreenProps<Name> => ({
  navigation: navigation as Navigation<Name>,
  route: {key: name, name, params},
});
