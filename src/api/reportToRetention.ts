import {staticConfig} from '@/core/config/clientConfig';
import {ignoreFailure} from '@/core/guard';
import {connection} from './ApiConnection';

/** Another server of ours means a trial; its reports do not count with the members'. */
const endpoint = () => {
  const {host, retentionHost, retentionHostStage} = staticConfig.config;
  return connection.server === host ? retentionHost : retentionHostStage;
};

/** Not through the application's own client: the retention service gets no token. */
export const reportToRetention = (deed: 'open' | 'click', messageId: string) => {
  fetch(`${endpoint()}/messages/${deed}`, {
    method: 'POST',
    headers: {'Content-Type': 'application/json'},
    body: JSON.stringify({messageId}),
  }).catch(ignoreFailure);
};
