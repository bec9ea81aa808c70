import {useLayoutEffect, useRef} from 'react';
import {View} from 'react-native';
import {ActionButtonWithShadow} from '@/components/buttons/ActionButtonWithShadow';
import {listPause} from '@/components/pressPause/createPressPause';
import {createStyles, scaleSize} from '@/core/theme';
import {useIsFreeFlashExperiment} from '@/hooks/member';
import {Resources} from '@/resources';

export type RowButtonsProps = {
  /** False for a member who is liked or matched. */
  canLike: boolean;
  onHide: () => void;
  onLike: () => void;
  onChat: () => void;
};

/** Hide, like and chat. What the member most likely wants stands last, in colour. */
export const RowButtons = ({userId, canLike, ...handlers}: RowButtonsProps & {userId: string}) => {
  const isFreeFlash = useIsFreeFlashExperiment();
  // Looked up at the press, so that the buttons are not drawn again for the row's next member.
  const latest = useRef({userId, ...handlers});
  useLayoutEffect(() => {
    latest.current = {userId, ...handlers};
  });
  const getUserId = () => latest.current.userId;
  const press = (name: keyof typeof handlers) => listPause.unlessOn(latest.current[name])();
  const {images} = Resources;
  const isChatLast = isFreeFlash || !canLike;
  const emphasised = {background: images.perfumeButtonBackground(), style: styles.emphasised};
  const plain = {background: images.lightButtonBackground(), style: styles.plain};

  const like = canLike && (
    <ActionButtonWithShadow
      label="Like"
      getUserId={getUserId}
      icon={images.addUserIcon()}
      onPress={() => press('onLike')}
      {...(isChatLast ? plain : emphasised)}
    />
  );
  return (
    <View style={styles.row}>
      <ActionButtonWithShadow
        label="Hide"
        getUserId={getUserId}
        icon={images.hideUserIcon()}
        background={images.transparentButtonBackground()}
        style={styles.plain}
        onPress={() => press('onHide')}
      />
      {isChatLast && like}
      <ActionButtonWithShadow
        label="Chat"
        getUserId={getUserId}
        icon={images.chatButtonIcon()}
        onPress={() => press('onChat')}
        {...(isChatLast ? emphasised : plain)}
      />
      {!isChatLast && like}
    </View>
  );
};

const styles = createStyles({
  row: {flexDirection: 'row', gap: scaleSize(7)},
  emphasised: {backgroundColor: '$perfume'},
  plain: {backgroundColor: '$lightButton'},
});
