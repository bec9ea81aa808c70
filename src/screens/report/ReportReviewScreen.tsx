import {useEffect, useState} from 'react';
import {Keyboard, Pressable, StyleSheet, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {Button, TouchableOpacity} from '@/components/buttons';
import {TextInput} from '@/components/inputs';
import {growsWithText} from '@/components/inputs/growsWithText';
import {LabelText} from '@/components/texts';
import {
  bottomInset,
  createStyles,
  hitSlop12,
  scaleSize,
  scaleSizeByHeight,
  sheetTopInset,
} from '@/core/theme';
import {useKeyboard} from '@/hooks/keyboard';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {reportPayload} from './reportPayload';

const LONGEST_COMMENT = 600;

/** A comment for a report. It stays open below the confirmation, which may be cancelled. */
export const ReportReviewScreen = ({route}: ScreenProps<'ReportReview'>) => {
  const {userId, chatId, sendReport} = route.params;
  const [text, setText] = useState('');
  const keyboardHeight = useKeyboard();
  const review = text.trim();
  const payload = reportPayload(userId, chatId);

  useEffect(() => {
    Redevu.trackEvent(RedevuEvents.ReportReviewPopupShown, reportPayload(userId, chatId));
  }, [userId, chatId]);

  const skip = () => {
    sendReport();
    Redevu.trackEvent(RedevuEvents.ReportReviewPopupClickSkip, payload);
  };
  const send = () => {
    sendReport(review);
    Redevu.trackEvent(RedevuEvents.ReportReviewPopupClickSend, {...payload, review});
  };

  return (
    <View style={styles.screen}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        style={StyleSheet.absoluteFill}
        onPress={Keyboard.dismiss}
      />
      <View style={styles.header}>
        <View style={styles.balance} />
        <LabelText text={strings['report-review-title']} style={styles.title} />
        <TouchableOpacity accessibilityLabel={strings.skip} hitSlop={hitSlop12} onPress={skip}>
          <LabelText text={strings.skip} style={styles.skip} />
        </TouchableOpacity>
      </View>
      <View style={styles.textArea}>
        <TextInput
          autoFocus
          multiline
          aria-label={strings['report-review-title']}
          maxLength={LONGEST_COMMENT}
          value={text}
          style={[styles.field, growsWithText]}
          onChangeText={setText}
        />
      </View>
      <View style={[styles.foot, {marginBottom: keyboardHeight || bottomInset / 2}]}>
        <LabelText text={strings['report-review-subtitle']} style={styles.subtitle} />
        <Button title={strings.send} disabled={!review} onPress={send} />
      </View>
    </View>
  );
};

const styles = createStyles({
  screen: {flex: 1, paddingTop: sheetTopInset, backgroundColor: '$white'},
  header: {
    pointerEvents: 'box-none',
    height: scaleSize(56),
    paddingHorizontal: scaleSize(16),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  balance: {width: scaleSize(33)},
  title: {pointerEvents: 'none', fontWeight: '700', textAlign: 'center'},
  skip: {color: '$woodSmoke'},
  textArea: {
    pointerEvents: 'box-none',
    flex: 1,
    marginVertical: scaleSize(16),
    paddingHorizontal: scaleSize(24),
  },
  field: {
    // On a small phone it ends above the button and the keyboard.
    flexShrink: 1,
    height: 'auto',
    minHeight: scaleSize(50),
    maxHeight: scaleSizeByHeight(218),
    paddingVertical: scaleSizeByHeight(13),
    textAlignVertical: 'top',
  },
  foot: {
    pointerEvents: 'box-none',
    gap: scaleSize(12),
    paddingHorizontal: scaleSize(24),
    paddingBottom: scaleSizeByHeight(20),
  },
  subtitle: {
    pointerEvents: 'none',
    fontSize: scaleSize(15),
    lineHeight: scaleSize(22),
    textAlign: 'center',
  },
});
