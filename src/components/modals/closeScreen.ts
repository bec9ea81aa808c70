export type ClosableNavigation = {goBack: () => void; isFocused: () => boolean};

/** Goes back once: a second tap during the closing transition would close the screen below, too. */
export const closeScreen = (navigation: ClosableNavigation, onClosed?: () => void) => {
  if (navigation.isFocused()) {
    navigation.goBack();
    onClosed?.();
  }
};
