import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {
  combineLatest,
  distinctUntilChanged,
  exhaustMap,
  filter,
  map,
  of,
  switchMap,
  timer,
} from 'rxjs';
import {LoadState} from '@/api/enumerations';
import {Button} from '@/components/buttons';
import {buttonWidth, modalScreenStyles} from '@/components/modals/modalScreenStyles';
import {LabelText, TitleText} from '@/components/texts';
import {safeSubscribe} from '@/core/streams';
import {createStyles, scaleSize} from '@/core/theme';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';

/** Long enough for the first repeat of the request to be answered. */
const PATIENCE = 3000;

const isAlertDue$ = () => {
  const {tags$, tagsLoadState$} = context.user.tags.selectors;
  const lastingFailures$ = tagsLoadState$.pipe(
    filter(loadState => loadState === LoadState.Rejected),
    exhaustMap(() => timer(PATIENCE)),
    map(() => true),
  );
  return combineLatest([context.identity.selectors.userId$, tags$]).pipe(
    map(([memberId, tags]) => Boolean(memberId) && tags.length === 0),
    distinctUntilChanged(),
    switchMap(isWaiting => (isWaiting ? lastingFailures$ : of(false))),
  );
};

/**
 * Without tags nobody gets past the loading screen, so a member who waits there is told. It is no
 * alert of the system: that could not be taken away when a repeat brings the tags.
 */
export const TagsAlert = () => {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    const subscription = safeSubscribe(isAlertDue$(), setShown);
    return () => subscription.unsubscribe();
  }, []);
  if (!isShown) {
    return null;
  }
  const close = () => {
    setShown(false);
    context.user.tags.actions.fetchUserTags();
  };
  return (
    <View aria-modal role="alert" style={[modalScreenStyles.screen, modalScreenStyles.backdrop]}>
      <View style={modalScreenStyles.panel}>
        <TitleText text={strings['network-error-alert-title']} />
        <LabelText
          size="small"
          text={strings['network-error-alert-message']}
          style={styles.message}
        />
        <Button title={strings.close} style={styles.button} onPress={close} />
      </View>
    </View>
  );
};

const styles = createStyles({
  message: {width: buttonWidth, marginTop: scaleSize(12), textAlign: 'center'},
  button: {width: buttonWidth, marginTop: scaleSize(24)},
});
