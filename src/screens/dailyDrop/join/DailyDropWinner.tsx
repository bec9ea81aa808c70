import {memo} from 'react';
import {Image, View} from 'react-native';
import {DailyDropBenefit} from '@/api/enumerations';
import type {ServerWinner} from '@/api/records';
import {TouchableOpacity} from '@/components/buttons';
import {LabelText} from '@/components/texts';
import {chatAvatarSize, createStyles, scaleSize} from '@/core/theme';
import {navigateFromOutside} from '@/navigation/navigateFromOutside';
import {images} from '@/resources/images';
import {Avatar} from '@/screens/profileCard/Avatar';

const PRIZES: Partial<Record<DailyDropBenefit, {label: string; emoji: string}>> = {
  [DailyDropBenefit.FiveHundredUsd]: {label: '$500', emoji: ' 🏆'},
  [DailyDropBenefit.OneHundredUsd]: {label: '$100', emoji: ' 💰'},
  [DailyDropBenefit.FiftyUsd]: {label: '$50', emoji: ' 💸'},
  [DailyDropBenefit.TenUSDOnboard]: {label: '$10', emoji: ' 💸'},
};

type DailyDropWinnerProps = {winner: ServerWinner; showBorder: boolean};

/** A winner of the daily draw; only prizes in money are named. */
export const DailyDropWinner = memo(({winner, showBorder}: DailyDropWinnerProps) => {
  const {userId, name, gender, thumbnail, type} = winner;
  const prize = PRIZES[type];
  const isTop = type === DailyDropBenefit.FiveHundredUsd;
  return (
    <TouchableOpacity
      style={[styles.row, showBorder && styles.border]}
      onPress={() => navigateFromOutside('ViewProfileModal', {userId: String(userId)})}
    >
      <View style={styles.member}>
        <Avatar
          userId={userId}
          basename={thumbnail}
          gender={gender}
          size={chatAvatarSize}
          style={isTop ? styles.topAvatar : styles.avatar}
        />
        {isTop && (
          <Image
            testID="winner-crown"
            source={images.winnerCrown()}
            resizeMode="contain"
            style={styles.crown}
          />
        )}
        <LabelText text={name} numberOfLines={1} style={styles.name} />
      </View>
      {prize && (
        <View style={styles.prize}>
          <LabelText text={prize.label} style={isTop && styles.topLabel} />
          <LabelText
            size="small"
            text={prize.emoji}
            style={isTop ? styles.topEmoji : styles.emoji}
          />
        </View>
      )}
    </TouchableOpacity>
  );
});

const circle = (diameter: number) => ({
  width: scaleSize(diameter),
  height: scaleSize(diameter),
  borderRadius: scaleSize(diameter) / 2,
});

const styles = createStyles({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scaleSize(8),
    paddingVertical: scaleSize(10),
  },
  border: {borderBottomWidth: 1, borderBottomColor: '$frenchLilacLight'},
  member: {flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: scaleSize(8)},
  avatar: circle(50),
  topAvatar: circle(60),
  crown: {
    position: 'absolute',
    top: -scaleSize(25),
    left: -scaleSize(14),
    width: scaleSize(43),
    height: scaleSize(39),
  },
  name: {
    flexShrink: 1,
    maxWidth: scaleSize(160),
    fontSize: scaleSize(15),
    lineHeight: scaleSize(23),
    fontWeight: '600',
  },
  prize: {flexDirection: 'row', alignItems: 'flex-end'},
  topLabel: {fontSize: scaleSize(20), lineHeight: scaleSize(30), fontWeight: '600'},
  emoji: {marginBottom: scaleSize(2)},
  topEmoji: {marginBottom: scaleSize(5)},
});
