const ATOM = /^[\w`!#$%&'*+/=?^{|}~-]+$/;
/** Any character but white space, quotes and backslashes; those after a backslash. */
const QUOTED = /^"(?:[^\0\t\n\r "\\\u0080-\uffff]|\\[^\0\n\r\u0080-\uffff])*"$/;
const LABEL = /^[a-z\d](?:[a-z\d-]*[a-z\d])?$/i;

const NUMBER = /^\d{1,3}$/;
const TAGGED = /^(?:[a-z\d-]*[a-z\d]):(?:[^\0\t\n\r \u0080-\uffff]|\\[\t ])+$/i;

const isNumber = (text: string) => NUMBER.test(text) && Number(text) <= 255;

const isLocalPart = (text: string) =>
  QUOTED.test(text) || text.split('.').every(atom => ATOM.test(atom));

/** "[1.2.3.4]" or "[1.2.3.tag:text]". */
const isAddressLiteral = (text: string) => {
  if (!text.startsWith('[') || !text.endsWith(']')) {
    return false;
  }
  const [first = '', second = '', third = '', ...rest] = text.slice(1, -1).split('.');
  const last = rest.join('.');
  return [first, second, third].every(isNumber) && (isNumber(last) || TAGGED.test(last));
};

const isDomain = (text: string) => {
  const labels = text.split('.');
  return labels.length > 1 && labels.every(label => LABEL.test(label));
};

/** The full form of mail addresses, without white space around them counted. */
export const emailIsValid = (text: string) => {
  const address = text.trim();
  // A quoted name may hold the sign itself, and so may the text of a literal.
  const end = address.startsWith('"') ? address.indexOf('"@', 1) + 1 : address.indexOf('@');
  const domain = address.slice(end + 1);
  return (
    end > 0 && isLocalPart(address.slice(0, end)) && (isDomain(domain) || isAddressLiteral(domain))
  );
};

export const parseEmail = (text: string) => {
  if (!emailIsValid(text)) {
    return null;
  }
  const [name = '', domain = ''] = text.split('@');
  return {name, domain};
};
