import type {ParamListBase} from '@react-navigation/native';
import type {StackNavigationProp} from '@react-navigation/stack';
import type {QuestionParams} from '@/screens/questionnaire/questionScreen';
import type {RouteParams} from './routeParams';
import type {RegistrationQuizRoutes, RouteName} from './routes';

type NoParams = Record<string, never>;

/** What the screen of a route gets. */
export type ParamsOf<Name extends RouteName> = Name extends keyof RouteParams
  ? RouteParams[Name]
  : Name extends RegistrationQuizRoutes
    ? QuestionParams
    : NoParams;

/** Of several possible routes: what suits them all. */
type ParamsFor<Name extends RouteName> = (
  Name extends unknown
    ? (params: ParamsOf<Name>) => void
    : never
) extends (params: infer Params extends object) => void
  ? Params
  : never;

/** The parameters may be left out when none of them is needed. */
export type ParamsArgument<Name extends RouteName> =
  NoParams extends ParamsFor<Name> ? [params?: ParamsFor<Name>] : [params: ParamsFor<Name>];

export type Navigate = <Name extends RouteName>(
  name: Name,
  ...params: ParamsArgument<Name>
) => void;

/** For a route that holds others: which of them to show. */
export type Inside<Names extends RouteName> = {
  screen?: Names;
  params?: ParamsOf<Names>;
  initial?: boolean;
};

/** How a screen navigates; `Name` is its own route. */
export type Navigation<Name extends RouteName = never> = Omit<
  StackNavigationProp<ParamListBase>,
  'navigate' | 'push' | 'replace' | 'popTo' | 'setParams'
> & {
  navigate: Navigate;
  push: Navigate;
  replace: Navigate;
  popTo: Navigate;
  setParams: (params: Partial<ParamsOf<Name>>) => void;
};

/** What a stack gives to a screen and to its options. `params` is there also when it is empty. */
export type ScreenProps<Name extends RouteName> = {
  navigation: Navigation<Name>;
  route: {key: string; name: Name; params: ParamsOf<Name>};
};
