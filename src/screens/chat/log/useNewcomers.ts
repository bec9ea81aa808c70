import {useState} from 'react';
import type {Listed} from '@/stores/messages/conversation';

type Log = Listed & {allMessagesLoaded: boolean};

const NOBODY: ReadonlySet<string> = new Set();

/** The tags above the newest message that a loaded log had before. */
const tagsAbove = (former: Log, {messagesIds}: Log) => {
  if (former.messagesIds.length === 0) {
    return former.allMessagesLoaded ? messagesIds : [];
  }
  const end = messagesIds.findIndex(tag => former.messages.get(tag));
  return end < 0 ? [] : messagesIds.slice(0, end);
};

/** The tags of the messages that have come while the log was open. */
export const useNewcomers = ({messages, messagesIds, allMessagesLoaded}: Log) => {
  const log = {messages, messagesIds, allMessagesLoaded};
  const [seen, setSeen] = useState({log, newcomers: NOBODY});
  if (seen.log.messagesIds === messagesIds && seen.log.allMessagesLoaded === allMessagesLoaded) {
    return seen.newcomers;
  }
  const came = tagsAbove(seen.log, log);
  const newcomers = came.length > 0 ? new Set([...seen.newcomers, ...came]) : seen.newcomers;
  setSeen({log, newcomers});
  return newcomers;
};
