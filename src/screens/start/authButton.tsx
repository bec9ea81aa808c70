import type {ComponentProps} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {Button} from '@/components/buttons/Button';
import {createStyles, scaleSize} from '@/core/theme';
import {useAction} from '@/hooks/useAction';

/** A press handler that asks for consent to tracking first. */
export type WithConsent = (handler: () => void) => () => void;

export type AuthButtonProps = {
  title?: string;
  style?: StyleProp<ViewStyle>;
  /** By this button or another; a press then does nothing. */
  isAuthRunning?: boolean;
  onAuthStarted?: () => void;
  /** Without an error a new account was made; "Authorized" signed somebody in. */
  onAuthFinished?: (error?: unknown) => void;
  showConsentWithCallback?: WithConsent;
};

type Flow = Pick<AuthButtonProps, 'isAuthRunning' | 'onAuthStarted' | 'onAuthFinished'>;

/** The provider's library; in a browser it comes over the network. */
export const loadProvider = <Service,>(load: Promise<Service>) =>
  load.catch(error => {
    showSomethingWentWrongAlert();
    throw error;
  });

/** The press of a provider's button: runs `signIn` and reports its start and its end. */
export const useProviderPress = (flow: Flow, signIn: () => Promise<unknown>) =>
  useAction(async () => {
    if (!flow.isAuthRunning) {
      flow.onAuthStarted?.();
      await signIn().then(() => flow.onAuthFinished?.(), flow.onAuthFinished);
    }
  }).run;

export const trackSignInWith = (type: 'email' | 'apple' | 'google') =>
  Redevu.trackEventWithoutAuthLazy(RedevuEvents.LogginMainClickNext, {type});

/** A button with the provider's sign beside its title. */
export const ProviderButton = ({iconStyle, ...props}: ComponentProps<typeof Button>) => (
  <Button {...props} iconPosition="nearText" iconStyle={[styles.icon, iconStyle]} />
);

const styles = createStyles({icon: {marginRight: scaleSize(8)}});
