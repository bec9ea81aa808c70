import {type NavigationState, type ParamListBase, StackActions} from '@react-navigation/native';
import type {ReactNode} from 'react';
import {View} from 'react-native';
import {createStyles} from '@/core/theme';
import {useIsAiBotFlow} from '@/hooks/tags';
import type {QuizRoute} from './flow/routeTable';
import {AiBotFlowQuizHeader} from './header/AiBotFlowQuizHeader';
import {QuizHeader} from './header/QuizHeader';

type QuestionnaireFrameProps = {
  state: NavigationState<ParamListBase>;
  navigation: {dispatch: (action: ReturnType<typeof StackActions.replace>) => void};
  children: ReactNode;
};

/** Puts the one header of the questionnaire over all of its screens. */
export const QuestionnaireFrame = ({state, navigation, children}: QuestionnaireFrameProps) => {
  const isAiBotFlow = useIsAiBotFlow();
  const Header = isAiBotFlow ? AiBotFlowQuizHeader : QuizHeader;
  const replace = (route: string, params?: object) =>
    navigation.dispatch(StackActions.replace(route, params));
  return (
    <View style={styles.frame}>
      {children}
      <Header route={state.routes[state.index]?.name as QuizRoute} navigation={{replace}} />
    </View>
  );
};

const styles = createStyles({frame: {flex: 1, backgroundColor: '$orvelBackgroundColor'}});
