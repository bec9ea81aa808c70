import {finished} from '@/core/flux';
import {context} from '../context';

/** Whether the server holds the tag now. */
export const askForTag = async (tag: string) => {
  const {actions, selectors} = context.user.tags;
  await finished(done => actions.fetchUserTags({reload: true}, done));
  return selectors.tags.includes(tag);
};
