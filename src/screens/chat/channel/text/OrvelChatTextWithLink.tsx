/*
 * Renders a post's text as one Text element, so that links wrap along with the words around them.
 * The runs from textRuns become plain fragments or Link elements. A press goes to openLink and
 * then to analytics, and a long press copies the address.
 */
import {Fragment} from 'react';
import type {StyleProp, TextStyle} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {copyText} from '@/components/copyText';
import {Text} from '@/components/texts';
import {processHTMLString} from '@/core/utilities/processHTMLString';
import {urlIsValid} from '@/core/utilities/urlIsValid';
import {useTextPress} from '@/platform/textPress';
import type {TextPress} from '@/platform/textPress/types';
import {useHandleBuyPremiumSpecialOffer} from '../../messages/specialOffer/useHandleBuyPremiumSpecialOffer';
import {openLink} from './openLink';
import {textRuns} from './textRuns';

type OrvelChatTextWithLinkProps = {
  text: string;
  /** For the text's "{Name}". */
  name?: string;
  textStyle: StyleProp<TextStyle>;
  linkTextStyle: StyleProp<TextStyle>;
  messageId: number | string;
  setLinkPressed: (isPressed: boolean) => void;
};

type LinkProps = TextPress & {text: string; style: StyleProp<TextStyle>};

/**
 * A component of its own because useTextPress is a hook: the number of links varies with the text,
 * and hooks must not be called in such a loop.
 */
const Link = ({text, style, ...press}: LinkProps) => (
  <Text accessibilityRole="link" style={style} {...useTextPress(press)}>
    {processHTMLString(text)}
  </Text>
);

/** One running text with links in it. */
export const OrvelChatTextWithLink = (props: OrvelChatTextWithLinkProps) => {
  const {messageId, setLinkPressed} = props;
  // While the offer is loading, the press handlers below do nothing, so no link can be opened or
  // copied, whatever its address.
  const {handleBuyPremiumSpecialOffer, isLoading} = useHandleBuyPremiumSpecialOffer();

  // The event is also sent for an address that openLink answers with an error; isValidUrl records
  // what urlIsValid says of it.
  const open = (url: string) => {
    openLink(url, handleBuyPremiumSpecialOffer);
    Redevu.trackEvent(RedevuEvents.OrvelChatMessageClickValue, {
      value: url,
      object: messageId,
      isValidUrl: urlIsValid(url),
    });
  };

  // The check is for undefined because '[link=]b[/link]' has an empty address and is still a link.
  return (
    <Text style={props.textStyle}>
      {textRuns(props.text, props.name).map(({text, url}, place) =>
        url === undefined ? (
          <Fragment key={place}>{processHTMLString(text)}</Fragment>
        ) : (
          <Link
            key={place}
            text={text}
            style={props.linkTextStyle}
            onPressIn={() => setLinkPressed(true)}
            onPressOut={() => setLinkPressed(false)}
            onPress={() => isLoading || open(url)}
            onLongPress={() => isLoading || copyText(url)}
          />
        ),
      )}
    </Text>
  );
};
