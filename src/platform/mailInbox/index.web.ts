import {ownOrigin} from '../ownOrigin';

/** The server that stands in for the real one shows the mails that it has sent. */
export const openMailInbox = async () => {
  window.open(`${ownOrigin}/_control/mails`);
};
