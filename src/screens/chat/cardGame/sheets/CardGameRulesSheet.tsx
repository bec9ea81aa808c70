import {useState} from 'react';
import {Pressable, ScrollView, View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import {Button} from '@/components/buttons';
import {SheetCloseButton, SheetFrame} from '@/components/sheets/SheetFrame';
import {useCommonParams} from '@/components/sheets/useCommonParams';
import {useOpenings} from '@/components/sheets/useOpenings';
import {LabelText} from '@/components/texts';
import {bottomInset, createStyles, deviceHeight, scaleSize, topInset} from '@/core/theme';
import {animateNextLayout} from '@/platform/layoutAnimation';
import {strings} from '@/resources/strings';
import {cardGameRulesSheetHandler} from '@/services/cardGame/cardGameState';
import {startCardGame} from '@/services/cardGame/moves';
import {useCardGame} from '../useCardGame';
import {RulesCards} from './RulesCards';
import {TopContent} from './TopContent';

type CardGameRulesSheetProps = {isOpen: boolean; userId: string; name?: string; close: () => void};

const defaultModalHeight = 585;
const expandedHeight = deviceHeight - topInset;
const SWIPE = 20;

const Showing = ({isOpen, userId, name, close}: CardGameRulesSheetProps) => {
  const {bottomSheetRef, isGone, closeOnce, renderBackdrop, onClose} = useCommonParams(
    isOpen,
    close,
    {isBlurred: true},
  );
  const isStartAvailable = useCardGame(userId, game => game.isStartAvailable);
  const [isExpanded, setExpanded] = useState(false);
  const [contentHeight, setContentHeight] = useState(0);
  if (isGone) {
    return null;
  }

  // The library cannot tell two equal snap points apart.
  const collapsedHeight = Math.min(expandedHeight - 1, Math.max(defaultModalHeight, contentHeight));
  const expand = () => {
    if (isOpen) {
      animateNextLayout();
      setExpanded(true);
    }
  };
  const swipeUp = Gesture.Pan()
    .enabled(!isExpanded)
    .activeOffsetY(-SWIPE)
    .runOnJS(true)
    .onStart(expand);
  // The button can still be reached while the sheet sinks.
  const invite = () => cardGameRulesSheetHandler.opened && startCardGame(userId, close);

  return (
    <SheetFrame
      ref={bottomSheetRef}
      index={isExpanded ? 1 : 0}
      snapPoints={[collapsedHeight, expandedHeight]}
      enableContentPanningGesture={false}
      enableHandlePanningGesture={false}
      backdropComponent={renderBackdrop}
      onClose={onClose}
    >
      <View
        role="dialog"
        aria-modal={isOpen}
        style={styles.sheet}
        onAccessibilityEscape={closeOnce}
      >
        <ScrollView
          bounces={isExpanded}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
          onContentSizeChange={(_width, height) =>
            isOpen && !isExpanded && setContentHeight(height)
          }
        >
          <GestureDetector gesture={swipeUp} touchAction={isExpanded ? 'pan-y' : 'none'}>
            <View collapsable={false}>
              <TopContent name={name} />
              {isExpanded && <RulesCards />}
              {isStartAvailable && (
                <Button
                  title={strings['card-game-rules-button']}
                  textProps={{allowFontScaling: false}}
                  style={styles.button}
                  onPress={invite}
                />
              )}
            </View>
          </GestureDetector>
          {!isExpanded && (
            <Pressable role="button" style={styles.link} onPress={expand}>
              <LabelText size="small" type="info" text={strings['card-game-rules-swipe-up']} />
            </Pressable>
          )}
        </ScrollView>
        <SheetCloseButton onPress={closeOnce} />
      </View>
    </SheetFrame>
  );
};

/** Introduces the game and invites to it; raised to the top, it shows the rules. */
export const CardGameRulesSheet = (props: CardGameRulesSheetProps) => {
  const openings = useOpenings(props.isOpen);
  return openings > 0 && <Showing key={openings} {...props} />;
};

const styles = createStyles({
  sheet: {flex: 1},
  content: {
    paddingTop: scaleSize(16),
    paddingHorizontal: scaleSize(24),
    paddingBottom: scaleSize(12) + bottomInset,
  },
  button: {marginTop: scaleSize(20)},
  link: {alignSelf: 'center', padding: scaleSize(12)},
});
