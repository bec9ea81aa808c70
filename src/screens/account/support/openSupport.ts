import {logFailure} from '@/core/guard';
import {appInfo} from '@/platform/appInfo';
import {operatingSystem} from '@/platform/device';
import {links} from '@/platform/links';
import {strings} from '@/resources/strings';

/** Opens the mail application with a message that tells who writes, and from what. */
export const openSupport = async (userId: string, address: string) => {
  const subject = `Request+from+${userId}+to+${strings.customerServiceName.replace(/\s/g, '+')}`;
  const body = `version+${appInfo.systemVersion}\n${operatingSystem()}`;
  await links
    .open(encodeURI(`mailto:${address}?subject=${subject}&body=${body}`))
    .catch(logFailure('Opening the mail to support'));
};
