import {View} from 'react-native';
import {CardGameStatus} from '@/api/enumerations';
import {Button} from '@/components/buttons';
import {ActionSheet} from '@/components/sheets/ActionSheet';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {strings} from '@/resources/strings';
import {cardGameActionsSheetHandler, cardGameState} from '@/services/cardGame/cardGameState';
import {skipCardGameQuestion, stopCardGame} from '@/services/cardGame/moves';

type CardGameActionsSheetProps = {isOpen: boolean; userId: string; close: () => void};

const defaultModalHeight = scaleSize(478);

export const CardGameActionsSheet = ({isOpen, userId, close}: CardGameActionsSheetProps) => {
  const once = (move: typeof skipCardGameQuestion) => () => {
    // The buttons can still be reached while the sheet sinks.
    if (!cardGameActionsSheetHandler.opened) {
      return;
    }
    // The other member may have stopped the game below the sheet.
    if (cardGameState.with(userId).status === CardGameStatus.Stopped) {
      close();
    } else {
      move(userId, close);
    }
  };
  return (
    <ActionSheet isOpen={isOpen} close={close} showHandle isBlurred minHeight={defaultModalHeight}>
      <TitleText text={strings['card-game-actions-title']} style={styles.title} />
      <LabelText size="small" type="info" text={strings['card-game-actions-subtitle']} />
      <View style={styles.buttons}>
        <Button
          type="stroke"
          title={strings['card-game-actions-skip-question']}
          onPress={once(skipCardGameQuestion)}
        />
        <Button
          type="stroke"
          title={strings['card-game-actions-stop-game']}
          onPress={once(stopCardGame)}
        />
        <Button title={strings['card-game-actions-keep-playing']} onPress={close} />
      </View>
    </ActionSheet>
  );
};

const styles = createStyles({
  title: {marginTop: scaleSize(16), marginBottom: scaleSize(12)},
  buttons: {gap: scaleSize(12), marginTop: scaleSize(32)},
});
