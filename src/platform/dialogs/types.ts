export type AlertButton = {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
};

export type AlertOptions = {
  /** Whether a tap outside or the back key closes it; Android only, and not unless it is asked for. */
  cancelable?: boolean;
};

export type ActionSheetOptions = {
  title?: string;
  message?: string;
  options: string[];
  destructiveIndex?: number;
  /** What closing the sheet without a choice counts as. */
  cancelIndex: number;
};

/** The system's own dialogs, above every screen. */
export interface Dialogs {
  showAlert(title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions): void;
  showActionSheet(sheet: ActionSheetOptions, onChoose: (index: number) => void): void;
}
