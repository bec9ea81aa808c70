type ChatInputProps = {
  userId: string;
  isAIUser: boolean;
  name?: string;
  safeModeEnabled: boolean;
  isFlashMessage: boolean;
  isLastFreeMessage: boolean;
  isEmptyChat: boolean;
  /** Raised to ask the bar to close its panel and the keyboard. */
  triggerTap: number;
  onMessageSent: () => void;
  onFocus: () => void;
  onBlur: () => void;
};

export const ChatInput = (_props: ChatInputProps) => null;
