import {View} from 'react-native';
import Animated from 'react-native-reanimated';
import {NextButtonWithContainer} from '@/components/answers';
import {createStyles, scaleSize} from '@/core/theme';
import {useAreInterestsLoaded, useArePreferencesLoaded, useIsProfileLoaded} from '@/hooks/loaded';
import {useCurrentUserId} from '@/hooks/member';
import {useScrollHandler} from '@/hooks/useScrollHandler';
import {RedevuRouteParam} from '@/navigation/analyticsNames';
import {AppRoutes} from '@/navigation/routes';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {fieldOf, listOptions} from '../profileOptions';
import {ProfileOptionRow} from './ProfileOptionRow';
import {RowList} from './RowList';

export const EditAccountScreen = ({navigation}: ScreenProps<'EditAccount'>) => {
  const userId = useCurrentUserId();
  const hasLoaded = {
    profile: useIsProfileLoaded(),
    preferences: useArePreferencesLoaded(),
    interests: useAreInterestsLoaded(),
  };
  const scroll = useScrollHandler();
  const preview = () =>
    navigation.navigate(AppRoutes.ViewProfileModal, {
      userId,
      sourceFrom: RedevuRouteParam.EditAccount,
    });
  return (
    <View style={styles.screen}>
      <Animated.ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        style={[styles.list, scroll.listAnimatedStyle]}
        contentContainerStyle={styles.content}
        {...scroll.listProps}
      >
        <RowList title={strings['edit-account-screen-title']}>
          {listOptions.map(option => (
            <ProfileOptionRow
              key={option}
              option={option}
              isLoaded={hasLoaded[fieldOf(option).keptIn]}
            />
          ))}
        </RowList>
      </Animated.ScrollView>
      <NextButtonWithContainer
        type="stroke"
        title={strings['edit-account-screen-preview-profile']}
        buttonStyle={styles.button}
        containerStyle={styles.dock}
        animatedContainerStyle={scroll.buttonContainerAnimatedStyle}
        onPress={preview}
      />
    </View>
  );
};

const styles = createStyles({
  screen: {flex: 1, backgroundColor: '$white'},
  list: {flex: 1, borderTopColor: '$frenchLilacLight'},
  content: {paddingBottom: scaleSize(180)},
  dock: {backgroundColor: '$white'},
  button: {backgroundColor: 'transparent'},
});
