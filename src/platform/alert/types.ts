export type AlertButton = {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
};

export type AlertOptions = {
  title: string;
  message?: string;
  buttons: AlertButton[];
  /** A press beside the alert closes it and runs `onDismiss`. */
  cancelable?: boolean;
  onDismiss?: () => void;
};

/** Shows the system's own alert; it stands even when the screens behind it have failed. */
export type ShowAlert = (options: AlertOptions) => void;
