import {useEffect} from 'react';
import {ScrollView, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {showInfoAlert} from '@/components/alerts';
import {ActivityIndicator} from '@/components/indicators';
import {LabelText, LinkButton, TitleText} from '@/components/texts';
import {bottomInset, createStyles, scaleSize} from '@/core/theme';
import {urlIsValid} from '@/core/utilities/urlIsValid';
import {useDailyDropConfig} from '@/hooks/useDailyDropConfig';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {RulesSection} from './RulesSection';

/** The rules of the prize draw, in the words of its configuration. */
export const DailyDropRulesScreen = ({navigation}: ScreenProps<'DailyDropRules'>) => {
  const {rules} = useDailyDropConfig();
  useEffect(() => Redevu.trackEvent(RedevuEvents.LotteryRulesShowPage), []);

  if (!rules) {
    return (
      <View style={[styles.page, styles.loading]}>
        <ActivityIndicator size="large" />
      </View>
    );
  }

  const {footerText, footerLink, footerLinkTitle} = rules.footer ?? {};
  const openLink = (url: string) =>
    urlIsValid(url)
      ? navigation.navigate('WebViewModal', {url})
      : showInfoAlert(
          strings['something-went-wrong-alert-title'],
          strings['cant-open-link-alert-message'],
        );

  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
    >
      <TitleText text={rules.title} />
      {rules.sections?.map((section, place) => (
        <RulesSection key={place} {...section} />
      ))}
      {footerText ? <LabelText text={footerText} /> : null}
      {footerLink && footerLinkTitle ? (
        <LinkButton
          title={footerLinkTitle}
          style={styles.link}
          textStyle={styles.linkText}
          onPress={() => openLink(footerLink)}
        />
      ) : null}
    </ScrollView>
  );
};

const styles = createStyles({
  page: {flex: 1, backgroundColor: '$white'},
  loading: {alignItems: 'center', justifyContent: 'center'},
  content: {
    gap: scaleSize(20),
    paddingHorizontal: scaleSize(24),
    paddingBottom: scaleSize(32) + bottomInset,
  },
  link: {alignSelf: 'center'},
  linkText: {textAlign: 'center'},
});
