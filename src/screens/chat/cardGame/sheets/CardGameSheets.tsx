import {StyleSheet, View} from 'react-native';
import {lazySheet} from '@/components/sheets/lazySheet';
import {useObservable} from '@/hooks/useObservable';
import {
  cardGameActionsSheetHandler,
  cardGameRulesSheetHandler,
} from '@/services/cardGame/cardGameState';
import {useCardGame} from '../useCardGame';

type Handler = typeof cardGameRulesSheetHandler;

const closeActions = () => cardGameActionsSheetHandler.setOpened(false);
const closeRules = () => cardGameRulesSheetHandler.setOpened(false);

const ActionsSheet = lazySheet(
  () => import('./CardGameActionsSheet').then(module => module.CardGameActionsSheet),
  closeActions,
);
const RulesSheet = lazySheet(
  () => import('./CardGameRulesSheet').then(module => module.CardGameRulesSheet),
  closeRules,
);

const useIsOpened = ({opened$}: Handler) => useObservable(() => opened$, [opened$], false);

/** The game's two sheets, over the open chat only. Each is loaded when it first opens. */
export const CardGameSheets = ({userId, name}: {userId: string; name?: string}) => {
  const isOpenChat = useCardGame(userId, ({chatUserId}) => chatUserId !== null);
  const showsActions = useIsOpened(cardGameActionsSheetHandler) && isOpenChat;
  const showsRules = useIsOpened(cardGameRulesSheetHandler) && isOpenChat;
  return (
    <View pointerEvents="box-none" style={[StyleSheet.absoluteFill, styles.overHeader]}>
      <ActionsSheet isOpen={showsActions} userId={userId} close={closeActions} />
      <RulesSheet isOpen={showsRules} userId={userId} name={name} close={closeRules} />
    </View>
  );
};

const styles = StyleSheet.create({overHeader: {zIndex: 2}});
