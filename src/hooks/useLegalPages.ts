/*
 * Makes the two handlers that open the terms and the privacy policy, with addresses joined from
 * configured values.
 */
import {strings} from '@/resources/strings';
import {useConfigValues} from './configValues';
import {useNavigationActions} from './navigation';

type Links = {host: string; terms: string; policy: string};

const LINKS = {
  host: 'endpoints.web-host',
  terms: 'links.terms',
  policy: 'links.privacy-policy',
};

export const useLegalPages = () => {
  const {host, terms, policy} = useConfigValues<Links>(LINKS);
  const {navigate} = useNavigationActions();
  // The screen opens even while the host or the path is absent, then with an empty address.
  const open = (title: string, path?: string) => () =>
    navigate('Terms', {title, uri: host && path ? `${host}${path}` : ''});
  return {
    openTerms: open(strings.terms, terms),
    openPrivacyPolicy: open(strings['privacy-policy'], policy),
  };
};
