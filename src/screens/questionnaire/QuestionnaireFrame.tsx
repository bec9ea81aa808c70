import type {NavigationState, ParamListBase} from '@react-navigation/native';
import type {ReactNode} from 'react';
import {View} from 'react-native';
import {createStyles} from '@/core/theme';
import {useIsAiBotFlow} from '@/hooks/tags';
import type {QuizRoute} from './flow/routeTable';
import {AiBotFlowQuizHeader} from './header/AiBotFlowQuizHeader';
import {QuizHeader} from './header/QuizHeader';
import {useIsSheetClosing} from './header/useIsSheetClosing';
import type {QuizNavigation} from './QuizFillingHelper';

type QuestionnaireFrameProps = {
  state: NavigationState<ParamListBase>;
  navigation: QuizNavigation;
  children: ReactNode;
};

/** Puts the one header of the questionnaire over all of its screens. */
export const QuestionnaireFrame = ({state, navigation, children}: QuestionnaireFrameProps) => {
  const isAiBotFlow = useIsAiBotFlow();
  const Header = isAiBotFlow ? AiBotFlowQuizHeader : QuizHeader;
  const isSheetClosing = useIsSheetClosing(state.routes);
  return (
    <View style={styles.frame}>
      {children}
      {!isSheetClosing && (
        <Header route={state.routes[state.index]?.name as QuizRoute} navigation={navigation} />
      )}
    </View>
  );
};

const styles = createStyles({frame: {flex: 1, backgroundColor: '$orvelBackgroundColor'}});
