import {View} from 'react-native';
import type {User} from '@/api/adapters';
import {actionButtonSize} from '@/components/buttons/ActionButtonWithShadow';
import {ExpandableText} from '@/components/ExpandableText';
import {LabelText} from '@/components/texts';
import {createStyles, DisplayPlace, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {tabBarHeightWithOffset} from '@/navigation/home/tabBarStyles';
import {AboutButton} from '@/screens/profileCard/AboutButton';
import {NameRow} from '@/screens/profileCard/NameRow';
import {CARD_WIDTH} from '../cardGeometry';
import {buttonColumnPlace} from './buttonColumnPlace';
import {useDistanceText} from './useDistanceText';

type NameWithInfoProps = {user: User; shouldResetExpanded: boolean; onPress: () => void};

/** The name, the member's own words and the distance, low on the first photo. */
export const NameWithInfo = ({user, shouldResetExpanded, onPress}: NameWithInfoProps) => {
  const description = user['desired-relationship'];
  const distance = useDistanceText(user.distance, DisplayPlace.Feed);
  return (
    <View style={styles.block}>
      <AboutButton name={user.name} style={styles.name} onPress={onPress}>
        <NameRow
          user={user}
          place={DisplayPlace.Feed}
          maxWidth={TEXT_WIDTH}
          rowWidth={ROW_WIDTH}
          withAITag
        />
      </AboutButton>
      {description ? (
        <ExpandableText
          key={user.id}
          text={description}
          shouldResetExpanded={shouldResetExpanded}
          style={styles.description}
        />
      ) : null}
      {distance !== '' && (
        <View style={styles.bubble}>
          <LabelText text={distance} numberOfLines={1} style={styles.distance} />
        </View>
      )}
    </View>
  );
};

const LEFT = scaleSize(24);
const TEXT_WIDTH = scaleSize(260);
/** The lowest button stands beside the name. */
const ROW_WIDTH = CARD_WIDTH - LEFT - scaleSize(8) - actionButtonSize - buttonColumnPlace.right;

const styles = createStyles({
  block: {
    position: 'absolute',
    left: LEFT,
    bottom: tabBarHeightWithOffset + scaleSizeByHeight(32),
    alignItems: 'flex-start',
    pointerEvents: 'box-none',
  },
  name: {marginBottom: scaleSize(9)},
  description: {width: TEXT_WIDTH, marginBottom: scaleSize(11)},
  bubble: {
    paddingHorizontal: scaleSize(10),
    paddingVertical: scaleSize(3),
    borderRadius: 58,
    backgroundColor: '$black5',
  },
  distance: {fontSize: scaleSize(11), lineHeight: scaleSize(15), color: '$white'},
});
