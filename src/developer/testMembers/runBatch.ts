import {setStringAsync} from 'expo-clipboard';
import {buildSettings} from '@/core/config/buildSettings';
import {logFailure} from '@/core/guard';
import {showAlert} from '@/platform/dialogs';
import {context} from '@/stores/context';
import {createUser, type TestPhoto} from './createUser';
import type {GeneratorForm} from './generatorForm';

const createAll = async ({emails, autoSignIn, ...userDraft}: GeneratorForm, photo: TestPhoto) => {
  const password = buildSettings.testMemberPassword;
  if (!password) {
    return showAlert('No password', 'Test members need EXPO_PUBLIC_TEST_MEMBER_PASSWORD.');
  }
  const created: string[] = [];
  const failed: string[] = [];
  for (const email of emails) {
    await createUser({email, userDraft, ...photo}).then(
      address => created.push(address),
      () => failed.push(email),
    );
  }
  setStringAsync(created.join('\n')).catch(logFailure('Copying the addresses'));

  const signIn = () => {
    if (autoSignIn && created.length === 1 && created[0]) {
      context.identity.actions.loginUser(created[0], password);
    }
  };
  const issues = failed.length > 0 ? `\nIssues with creation: ${failed.join('\n')}` : '';
  showAlert('Job done!', `Successfully created users: ${created.join('\n')}${issues}`, [
    {text: 'Ok', style: 'destructive', onPress: signIn},
  ]);
};

let lastBatch: Promise<unknown> = Promise.resolve();

/** Creates the form's members one by one, after any earlier batch, and tells how that went. */
export const runBatch = (form: GeneratorForm, photo: TestPhoto) => {
  lastBatch = lastBatch
    .then(() => createAll(form, photo))
    .catch(logFailure('Creating test members'));
  return lastBatch;
};
