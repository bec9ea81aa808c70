/*
 * Shows the localized notice for an undelivered message in the time's text style, with its own
 * colour laid over it.
 */
import {Text} from '@/components/texts';
import {createStyles} from '@/core/theme';
import {strings} from '@/resources/strings';
import {messageStyles} from '../messageStyles';

export const NotDeliveredLabel = () => (
  <Text style={[messageStyles.time, styles.text]}>{strings['chat-screen-not-delivered']}</Text>
);

const styles = createStyles({text: {color: '$woodSmoke'}});
