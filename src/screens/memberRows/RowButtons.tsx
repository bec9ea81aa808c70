import {useState} from 'react';
import {View} from 'react-native';
import {ActionButtonWithShadow} from '@/components/buttons/ActionButtonWithShadow';
import {createStyles, scaleSize} from '@/core/theme';
import {useIsFreeFlashExperiment} from '@/hooks/member';
import {Resources} from '@/resources';
import {createTapGuard} from './createTapGuard';

export type RowButtonsProps = {
  /** False for a member who is liked or matched. */
  canLike: boolean;
  onHide: () => void;
  onLike: () => void;
  onChat: () => void;
};

/** Hide, like and chat. What the member most likely wants stands last, in colour. */
export const RowButtons = ({canLike, onHide, onLike, onChat}: RowButtonsProps) => {
  const isFreeFlash = useIsFreeFlashExperiment();
  const [guarded] = useState(createTapGuard);
  const {images} = Resources;
  const isChatLast = isFreeFlash || !canLike;
  const emphasised = {background: images.perfumeButtonBackground(), style: styles.emphasised};
  const plain = {background: images.lightButtonBackground(), style: styles.plain};

  const like = canLike && (
    <ActionButtonWithShadow
      label="Like"
      icon={images.addUserIcon()}
      onPress={guarded(onLike)}
      {...(isChatLast ? plain : emphasised)}
    />
  );
  return (
    <View style={styles.row}>
      <ActionButtonWithShadow
        label="Hide"
        icon={images.hideUserIcon()}
        background={images.transparentButtonBackground()}
        style={styles.plain}
        onPress={guarded(onHide)}
      />
      {isChatLast && like}
      <ActionButtonWithShadow
        label="Chat"
        icon={images.chatButtonIcon()}
        onPress={guarded(onChat)}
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
