import {logOf, say} from './chat';
import {write} from './chatInput';
import {expect, test} from './harness';
import {eventsSent} from './memberRequests';
import {expectPremiumFrom} from './premium';
import {expectScreen, LOADING} from './screens';

const VEYA = '2';

test('the companion comes after a failed start, answers, and leads to premium at its limit', async ({
  server,
  signedInAs,
}) => {
  const available = '/dialogs/messages/*/ai/available';
  const asked = () => server.log.after().filter(({path}) => path.endsWith('/ai/available'));
  server.rule({path: available, status: 500, times: 1});
  const {page, id} = await signedInAs({gender: 'mal'}, {platform: 'ios'});
  await expectScreen(page, 'Feed', LOADING);
  await expect.poll(asked).toHaveLength(1);
  await page.reload();
  await expect.poll(asked, LOADING).toHaveLength(2);

  await expectScreen(page, 'Feed', LOADING);
  await page.evaluate(`orvelOpenLink('orvel:///dialogs/${VEYA}')`);
  await expect(page.getByText('You’re chatting with Veya, our only AI User')).toBeVisible(LOADING);
  await page.getByRole('button', {name: 'Get to It'}).click();
  server.control.setHabits(true);
  await say(page, 'Hello');
  await expect(logOf(page).getByTestId(/^message-2_/)).toHaveCount(2, LOADING);
  server.control.setHabits(false);

  for (let count = 0; count < 10; count += 1) {
    server.control.act({member: id, does: 'write', to: VEYA});
  }
  await write(page, 'Tell me more');
  await page.getByRole('button', {name: 'Get Premium'}).dblclick();
  await expectPremiumFrom(page, server, 'ai-Veya');
  await expect
    .poll(() => eventsSent(server, 'Orvel_Chat_Veya-message_daily-msgs-limit-click_next'))
    .toMatchObject([{chat_id: `${VEYA}:${id}`}]);
  expect(eventsSent(server, 'Orvel_Chat_Veya-message_daily-msgs-limit-close')).toEqual([]);
});

test('who left in the chat between the parts of the questionnaire returns to it', async ({
  signedInAs,
}) => {
  const {page} = await signedInAs(
    {gender: 'mal', advertising: 'ai.bot.flow', tags: ['onboarding.first.part.complete']},
    {stored: {'registration-quiz.quiz-step': 'Chat'}},
  );
  await expect(page.getByTestId(`chat-${VEYA}`)).toBeVisible(LOADING);
});
