/*
 * Shows a game status as one small line of text, with the name put in.
 */
import type {StyleProp, TextStyle} from 'react-native';
import {LabelText} from '@/components/texts';
import {strings} from '@/resources/strings';

/** Each with the key of its text. */
export const CardGameTextStatus = {
  WaitingForAnswer: 'card-game-waiting-for-answer',
  YouChooseNotPlay: 'card-game-you-chose-not-to-play',
  UserChooseNotPlay: 'card-game-user-chose-not-to-play',
  YouStop: 'card-game-you-stopped',
  UserStop: 'card-game-user-stopped',
  YouSkip: 'card-game-you-skipped',
  UserSkip: 'card-game-user-skipped',
  YourTurn: 'card-game-your-turn',
  YourTurnOpened: 'card-game-your-turn-opened',
  YourTurnStart: 'card-game-your-turn-start',
} as const;
/**
 * Shares its name with the constant, one being a type and the other a value. As the union of the
 * listed keys, it lets strings be indexed by a status without a cast.
 */
export type CardGameTextStatus = (typeof CardGameTextStatus)[keyof typeof CardGameTextStatus];

type CardGameStatusMessageProps = {
  status: CardGameTextStatus;
  name?: string;
  style?: StyleProp<TextStyle>;
};

/**
 * A missing name becomes an empty string before it reaches formatString.
 */
export const CardGameStatusMessage = ({status, name = '', style}: CardGameStatusMessageProps) => (
  <LabelText size="small" text={strings.formatString(strings[status], name)} style={style} />
);
