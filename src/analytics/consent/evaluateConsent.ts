import {consent} from '@/platform/consent';
import {localeToLanguage} from './localeToLanguage';

/**
 * Whether the member may be tracked. Undefined until it is known whether they must be asked; null
 * when they need not be; false before their decision and true after it, whatever they decided.
 */
export type ConsentState = boolean | null | undefined;

export type ConsentOptions = {id: string; domain: string; appName: string};

export type Circumstances = {
  language: string;
  /** Null when the device's place could not be found out. */
  location: {country: string} | null;
  /** Null in a build without a consent service. */
  options: ConsentOptions | null;
  isEnabled: boolean;
  /** Where members must be asked. */
  countries?: string[];
};

/** The service needs a moment after it was made before it knows its stored decision. */
const SETTLING_TIME = 500;

const settled = () => new Promise(resolve => setTimeout(resolve, SETTLING_TIME));

/** A country that is not known may be one of those where members must be asked. */
export const mustAsk = ({isEnabled, location, countries}: Circumstances) =>
  isEnabled && (!location || !countries || countries.includes(location.country));

export const evaluateConsent = async (circumstances: Circumstances): Promise<ConsentState> => {
  if (!mustAsk(circumstances)) {
    await settled();
    return null;
  }
  const {language, options} = circumstances;
  if (!options?.id) {
    // The member would have to be asked, and nobody can ask.
    return false;
  }
  try {
    await consent.createInstance({...options, language: localeToLanguage(language)});
    await settled();
    return await consent.hasConsent();
  } catch {
    // A service that does not work has given nobody's consent.
    return false;
  }
};
