/*
 * Shows a partner as a row with avatar, name and one line of details, and opens their profile on a
 * tap. The navigation stack decides whether that profile is added or takes the place of an open
 * one.
 */
import {TouchableOpacity, View} from 'react-native';
import type {Partner} from '@/api/adapters';
import {LabelText, TitleText} from '@/components/texts';
import {chatAvatarSize, createStyles, scaleSize} from '@/core/theme';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {Avatar} from './Avatar';
import {partnerLine} from './details/memberLines';

/** Inside a popup the partner takes its place, so that the way back does not lead through it. */
const openProfile = (userId: string) => {
  // With profile A on top, a tap on A does nothing. A tap on B first pops A, so going back from B
  // leads to whatever lay under A.
  if (NavigationService.getLastRoute() === AppRoutes.ViewProfileModal) {
    if (NavigationService.routeInStackWithName('ViewProfileModal')?.params?.userId === userId) {
      return;
    }
    NavigationService.pop();
  }
  // Reached directly when something other than the profile popup is on top; the current screen
  // then stays beneath.
  NavigationService.navigate(AppRoutes.ViewProfileModal, {userId});
};

/** A partner of the member whom a card shows. */
export const PartnerItem = ({partner}: {partner: Partner}) => (
  <TouchableOpacity
    accessibilityRole="button"
    style={styles.row}
    onPress={() => openProfile(partner.userId)}
  >
    <Avatar
      userId={partner.userId}
      basename={partner.thumbnail}
      blurHash={partner.thumbnailBlurHash}
      gender={partner.gender}
      size={chatAvatarSize}
      style={styles.avatar}
    />
    <View style={styles.texts}>
      <TitleText text={partner.name} style={styles.name} />
      <LabelText size="small" text={partnerLine(partner)} />
    </View>
  </TouchableOpacity>
);

/**
 * Width, height and radius share this value, as half the side as radius makes the square a circle.
 */
const AVATAR = scaleSize(50);

const styles = createStyles({
  row: {flexDirection: 'row', alignItems: 'center', gap: scaleSize(8)},
  avatar: {width: AVATAR, height: AVATAR, borderRadius: AVATAR / 2},
  texts: {flex: 1},
  name: {fontSize: scaleSize(15), lineHeight: scaleSize(20)},
});
