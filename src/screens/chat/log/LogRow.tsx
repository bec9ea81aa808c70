import {View, type ViewProps} from 'react-native';
import {Entrance} from '@/components/motion/Entrance';

type LogRowProps = ViewProps & {
  tag: string;
  /** The message has come into the open log. */
  isNewcomer: boolean;
};

/**
 * A row of the log. A new one rises in by itself: a layout animation would carry a recycled row
 * over from the place of its last message.
 */
export const LogRow = ({tag, isNewcomer, ...props}: LogRowProps) =>
  isNewcomer ? <Entrance key={tag} from="below" duration={250} {...props} /> : <View {...props} />;
