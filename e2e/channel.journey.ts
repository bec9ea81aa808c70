import type {Page, Route} from '@playwright/test';
import type {NewPost} from '../server/world/Channel';
import {logOf, openChat} from './chat';
import {closeAlert} from './device';
import {expect, test} from './harness';
import {eventsSent} from './memberRequests';
import {closePremium} from './premium';
import {expectScreen, LOADING, outlastDoubleTap} from './screens';
import {answerStore} from './store';

const CHANNEL = '1';
/**
 * Serves both the route that holds the request back and the wait for its response, so the two must
 * keep matching the same address.
 */
const INVITATIONS = '**/benefits/*/invites?*';

const postOf = (page: Page, id: string) => logOf(page).getByTestId(`post-${id}`);
/**
 * Playwright refuses to click a locator that matches several elements, so last() settles on the
 * final one in document order.
 */
const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true}).last();
const link = (page: Page, name: string) => logOf(page).getByRole('link', {name});
const withButton = (buttonTitle: string, buttonUrl: string): NewPost => ({
  meta: {buttonTitle, buttonUrl},
});

for (const platform of ['android', 'ios'] as const) {
  test(`votes and winners on ${platform}`, async ({server, signedInAs}) => {
    const {page, id} = await signedInAs({}, {platform});
    await openChat(page, CHANNEL);
    const winners = [
      {userId: '104', name: 'Mia', gender: 'fem', thumbnail: '104-1', type: '500usd'},
      {userId: '131', name: 'Leo', gender: 'mal', thumbnail: '', type: '100voziz'},
    ] satisfies NonNullable<NewPost['meta']>['winners'];
    const post = postOf(page, server.control.post(id, {likes: 12, dislikes: 2, meta: {winners}}));
    const score = (text: string) => post.getByText(text, {exact: true});

    // The score is likes minus dislikes, here 12 - 2 = 10, and it stays black until the member
    // votes.
    await expect(score('10')).toHaveCSS('color', 'rgb(0, 0, 0)', LOADING);
    await post.getByRole('button', {name: 'Vote up'}).click();
    await expect(score('11')).not.toHaveCSS('color', 'rgb(0, 0, 0)');
    // A vote down after a vote up takes the first one back: 11 returns to 10 and to black, where a
    // full dislike would have shown 9. The server is still sent a dislike, as the log shows below.
    await post.getByRole('button', {name: 'Vote down'}).click();
    await expect(score('10')).toHaveCSS('color', 'rgb(0, 0, 0)');
    await expect
      .poll(() =>
        server.log.after().flatMap(({path, body}) => (path.endsWith('/rating') ? body : [])),
      )
      .toEqual([{action: 'like'}, {action: 'dislike'}]);

    const [mia, leo] = [/Mia/, /Leo/].map(name => post.getByRole('button', {name}));
    await expect(mia!).toHaveText('Mia$500 🏆');
    // A string given to toHaveText must match the whole text, so this also proves that Leo's prize
    // is not shown next to his name.
    await expect(leo!).toHaveText('Leo');
    await expect(post.getByTestId('winner-crown')).toHaveCount(1);
    await mia!.click();
    await expect(page.getByText('User ID 104')).toBeAttached(LOADING);
  });
}

test('a text names its reader, and its links open, fail and are copied', async ({
  context,
  server,
  signedInAs,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  // The page is declared on the next line, which works because this function is first called after
  // that.
  const copied = () => page.evaluate(() => navigator.clipboard.readText());
  // In a JavaScript replacement string, $& stands for the matched text. Filled in carelessly, this
  // name would turn {Name} into A{Name}B, so it proves that the name is inserted literally.
  const {page, id} = await signedInAs({name: 'A$&B'});
  // The order counts: the links are clicked below as broken, page, likes, and the events are
  // compared with these entries one by one.
  const links = {broken: 'nowhere', page: `${server.url}/terms`, likes: 'orvel:///likes'};
  const marked = Object.entries(links).map(([name, url]) => `[link=${url}]${name}[/link]`);
  server.control.post(id, {text: `<b>Hi {Name}</b>! ${marked.join(' ')}`});
  await openChat(page, CHANNEL);

  // Holding the press for 800 ms copies the post instead of clicking it. The copy keeps its markup
  // but has the name filled in; the same press on a link copies just that link's address.
  await logOf(page).getByText('Hi A$&B', {exact: true}).click({delay: 800});
  await expect.poll(copied).toBe(`<b>Hi A$&B</b>! ${marked.join(' ')}`);
  await link(page, 'likes').click({delay: 800});
  await expect.poll(copied).toBe(links.likes);

  await link(page, 'broken').click();
  await expect(page.getByRole('alertdialog')).toContainText('Sorry, we can’t open this link');
  await closeAlert(page);
  await link(page, 'page').click();
  await expectScreen(page, 'WebViewModal');
  await page.goBack();
  await link(page, 'likes').click();
  await expectScreen(page, 'Likes');
  // Three events are expected, so the long press on the likes link must not have sent one. That
  // link counts as no valid URL although it opens a screen.
  await expect
    .poll(() => eventsSent(server, 'Orvel_Chat_message_click_value'))
    .toMatchObject(
      Object.entries(links).map(([name, value]) => ({value, isValidUrl: name === 'page'})),
    );
});

test.describe('with ordinary motion', () => {
  test.use({contextOptions: {reducedMotion: 'no-preference'}});

  test('photos and videos open their viewers; no other host gets the token', async ({
    server,
    signedInAs,
  }) => {
    const {page, id} = await signedInAs({}, {platform: 'ios'});
    const tokens: (string | undefined)[] = [];
    // Has to be in place before the post is published. It notes the authorization header,
    // undefined when there is none, and aborts, so nothing goes out to that host.
    await page.route('https://elsewhere.test/**', route => {
      tokens.push(route.request().headers().authorization);
      return route.abort();
    });
    await openChat(page, CHANNEL);
    const publish = (reference: string, part: 'Photo' | 'Video') => {
      // The duration is in milliseconds: 6000 is shown as 00:06, even for the film whose requests
      // are aborted.
      const meta = {componentsOrder: [part], videoDuration: 6000};
      const post = postOf(page, server.control.post(id, {reference, meta}));
      return post.getByRole('button', {name: part});
    };

    await expect(publish('https://elsewhere.test/film', 'Video')).toHaveText('00:06', LOADING);
    await expect.poll(() => tokens).toEqual([undefined, undefined]);

    await publish('/users/1/photos/summer', 'Photo').click();
    await expectScreen(page, 'ViewPhoto');
    await button(page, 'Close').click();
    await expectScreen(page, 'Chat');

    const video = publish('/users/1/videos/stories', 'Video');
    // The range leaves out 00:06, so the label taken from the post's own duration can't satisfy
    // this.
    await expect(video).toHaveText(/00:0[1-4]/, LOADING);
    await video.click();
    await expectScreen(page, 'ViewVideo');
    // Two video elements are expected, in document order: the first has to be paused while the
    // second plays.
    await expect
      .poll(
        () =>
          page
            .locator('video')
            .evaluateAll(all => all.map(one => (one as HTMLVideoElement).paused)),
        LOADING,
      )
      .toEqual([true, false]);
  });
});

test('buttons lead where they say', async ({server, signedInAs}) => {
  const {page, id} = await signedInAs({gender: 'mal'});
  await openChat(page, CHANNEL);
  const press = (post: NewPost) =>
    postOf(page, server.control.post(id, post))
      .getByRole('button', {name: post.meta?.buttonTitle})
      .click();

  await press(withButton('See Premium', 'BuyPremium/reason=feed'));
  await closePremium(page);

  await press(withButton('The Rules', 'DailyDropRules'));
  await expectScreen(page, 'DailyDropRules');
  await page.goBack();

  await press(withButton('Your Name', 'EditAccountText/type=name'));
  await expect(page.getByRole('textbox')).toHaveValue('Robin', LOADING);
  await page.goBack();

  // For a rejected photo of the member's own, the button has to offer a choice of new photos,
  // hence the check for the gallery entry.
  await press({
    reference: `/users/${id}/photos/${id}-1`,
    meta: {
      ...withButton('Try Another', 'AccountTab').meta,
      componentsOrder: ['Photo', 'Button'],
      aiDecision: 'rejected',
    },
  });
  await expect(button(page, 'Pick from my Gallery')).toBeVisible();
  await button(page, 'Cancel').click();

  await press(withButton('Take the Offer', 'BuyPremiumSpecialOffer'));
  await answerStore(page, 'Buy');
  await page.getByRole('button', {name: 'Get Started!'}).click(LOADING);

  // This one must stay last: chat-1 is gone from the page afterwards, so no further post could be
  // pressed in it.
  await press(withButton('Meet Veya', 'ChatWithVeya'));
  await expect(page.getByTestId('chat-2')).toBeAttached();
  await expect(page.getByTestId('chat-1')).toHaveCount(0);
});

test('the draw opens from its button, but not once the channel has been left', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs({});
  server.control.post(id, withButton('Join the Draw', 'DailyDrop'));
  await openChat(page, CHANNEL);
  await button(page, 'Join the Draw').click(LOADING);
  await expectScreen(page, 'DailyDrop');
  await page.goBack();

  const requests: Route[] = [];
  // The handler only stores the route and doesn't answer, so the request hangs until the test
  // continues it. The first visit to the draw came before this and was not held.
  await page.route(INVITATIONS, request => requests.push(request));
  await button(page, 'Join the Draw').click();
  await expect.poll(() => requests).toHaveLength(1);
  await button(page, 'Back button').click();
  await expectScreen(page, 'Feed');
  // The wait for the response starts before the request is let go, otherwise a quick answer could
  // slip by unseen.
  await Promise.all([page.waitForResponse(INVITATIONS), requests[0]?.continue()]);
  await outlastDoubleTap(page);
  // The same check as before the answer, repeated because a late answer could still open the draw
  // over the feed.
  await expectScreen(page, 'Feed');
});
