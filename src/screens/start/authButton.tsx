import type {ComponentProps} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {Button} from '@/components/buttons/Button';
import {createStyles, scaleSize} from '@/core/theme';

/** A press handler that asks for consent to tracking first. */
export type WithConsent = (handler: () => void) => () => void;

export type AuthButtonProps = {
  title?: string;
  style?: StyleProp<ViewStyle>;
  onAuthStarted?: () => void;
  /** Without an error a new account was made; "Authorized" signed somebody in. */
  onAuthFinished?: (error?: unknown) => void;
  showConsentWithCallback?: WithConsent;
};

type Flow = Pick<AuthButtonProps, 'onAuthStarted' | 'onAuthFinished'>;

/** `load` brings the provider's library, which in a browser comes over the network. */
export const runSignIn = async <Service,>(
  {onAuthStarted, onAuthFinished}: Flow,
  load: () => Promise<Service>,
  signIn: (service: Service) => Promise<unknown>,
) => {
  onAuthStarted?.();
  try {
    const service = await load().catch(error => {
      showSomethingWentWrongAlert();
      throw error;
    });
    await signIn(service);
  } catch (error) {
    onAuthFinished?.(error);
    return;
  }
  onAuthFinished?.();
};

export const trackSignInWith = (type: 'email' | 'apple' | 'google') =>
  Redevu.trackEventWithoutAuthLazy(RedevuEvents.LogginMainClickNext, {type});

/** A button with the provider's sign beside its title. */
export const ProviderButton = ({iconStyle, ...props}: ComponentProps<typeof Button>) => (
  <Button {...props} iconPosition="nearText" iconStyle={[styles.icon, iconStyle]} />
);

const styles = createStyles({icon: {marginRight: scaleSize(8)}});
