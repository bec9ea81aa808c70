import {Subscription} from 'rxjs';
import {EventsInbox} from '@/api/realtime/EventsInbox';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {finished} from '@/core/flux';
import {NavigationService} from '@/navigation/NavigationService';
import {context} from '@/stores/context';
import type {AccountFields} from '../../../server/control/accountFields';
import {signIn, signOut} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {clearPersistence} from '../session/clearPersistence';
import {NotificationState} from './notificationState';
import {UserVerificationCheckerOnboardingService} from './UserVerificationCheckerOnboardingService';
import {WaitingListHandlerService} from './WaitingListHandlerService';

jest.mock('@/platform/socket', () => ({openSocket: () => ({close: jest.fn()})}));

const {Initial, ShouldNotify, NoNeedToNotify: LET_IN, WaitingListBlocked: HELD} = NotificationState;

const standIn = startStandIn();
/**
 * One instance serves the whole run, so a state left by one member is still there when the next
 * signs in.
 */
const handler = WaitingListHandlerService.shared();
let subscription = new Subscription();
/** What was opened, with its status: "WaitingListStatus declined". */
let opened: string[] = [];
/**
 * What allowedPopups$ has emitted since enter, repeats included.
 */
let popups: string[] = [];

/**
 * Reports a stack of one route, which makes that route the top screen without rendering anything.
 */
const show = (name: string) => NavigationService.onNavigationStateChange({routes: [{name}]});
// Records the call instead of navigating, then reports the route as shown, because later decisions
// depend on the top screen. A call without a status leaves just the name: "FeedTab " is trimmed to
// "FeedTab".
jest.spyOn(NavigationService, 'navigate').mockImplementation((name, params) => {
  opened.push([name, (params as {status?: string} | undefined)?.status].join(' ').trim());
  show(name);
});

/**
 * Each answer can be awaited on its own, so that a test can choose which one arrives last.
 */
const loads = {
  profile: () => finished(done => context.user.profile.actions.get(done)),
  tags: () => finished(done => context.user.tags.actions.fetchUserTags({}, done)),
  waitList: () => finished(done => context.user.tags.actions.fetchUserWaitListTag(done)),
  count: () => finished(done => context.waitingList.actions.fetchWaitListDeclinedCount(done)),
  advertising: () => finished(done => context.user.tags.actions.fetchUserAdvertisingTag(done)),
  experiments: () => finished(done => context.user.tags.actions.fetchUserExperimentTags(done)),
  verification: () => finished(done => context.user.tags.actions.fetchUserVerificationTag(done)),
};
type Load = keyof typeof loads;
const ALL = Object.keys(loads) as Load[];
/**
 * The requests start together. The promise rejects as soon as one of them fails, while the others
 * carry on.
 */
const load = (names = ALL) => Promise.all(names.map(name => loads[name]()));

/**
 * Signs in a man unless the fields say otherwise. The top screen is reported and the popups are
 * listened to before the handler starts, so that its first decision sees the right screen and no
 * early value is missed. A new Subscription is needed each time, since a closed one ends at once
 * whatever is added to it. Nothing is loaded yet; that is left to the caller.
 */
const enter = (fields: AccountFields, top = 'Feed') => {
  const id = signIn(standIn.server, standIn.server.control.member({gender: 'mal', ...fields}));
  show(top);
  subscription = new Subscription();
  subscription.add(handler.allowedPopups$.subscribe(allowed => popups.push(allowed)));
  handler.start(subscription);
  UserVerificationCheckerOnboardingService.shared().start(subscription);
  return id;
};

/**
 * Unsubscribes first, so that emptying the stores is not taken for news about the member. The
 * stored data is cleared before signing out because its owner's id is read from the session. Some
 * tests call this themselves and afterEach calls it again, so it has to work with nobody signed
 * in.
 */
const leave = () => {
  subscription.unsubscribe();
  clearPersistence(context.identity.selectors.userId ?? '');
  signOut();
  for (const {actions} of [context.user.tags, context.user.profile, context.waitingList]) {
    actions.reset();
  }
  opened = [];
  popups = [];
};
afterEach(leave);

/**
 * Counts the requests and not their success: one that was answered with a 500 is included. The id
 * in the path keeps other members' requests out.
 */
const reviewsAsked = (id: string) =>
  standIn.server.log
    .after()
    .filter(({method, path}) => method === 'PUT' && path === `/users/${id}/tags/waitlist`).length;

/** Whatever the last step has set off has been answered. */
const settle = async () => {
  // Two round trips in a row: the first gives requests already under way time to be answered, the
  // second does the same for those which these answers set off.
  await loads.profile();
  await loads.profile();
};

const WOMAN = {gender: 'fem'} as const;
const IN_REVIEW = {waitlist: 'in-progress'} as const;
/**
 * The count matters beside the tag: reviewRoute treats 0 as a first review and anything above it
 * as a later one.
 */
const DECLINED = {waitlist: 'declined', declinedCount: 1} as const;
const SECOND_REVIEW = {waitlist: 'in-progress', declinedCount: 1} as const;
/**
 * An explicit null, as reviewNeed begins a first review only for a tag that is known to be none,
 * not for one still to be loaded.
 */
const NEW = {waitlist: null} as const;
const INVITED = {tags: {'invite.applied': true}};
const INSIDE = {tags: {'wl.mal.shown': true}};
/**
 * Both a stored step and the name of a screen; the cases use it as either.
 */
const REPEAT = 'WaitingListRepeatStatus';
const ALMOST_THERE = 'WaitingListStatus in-progress';
const INCOMPLETE = 'WaitingListStatus declined';

/**
 * Leaving out an optional result is an expectation too: without opens no screen may open, without
 * allows no popup value may come, and without isSentToReview no request may be sent.
 */
type Case = {
  who: string;
  is: AccountFields;
  step?: string;
  top?: string;
  state: NotificationState;
  opens?: string;
  allows?: string;
  isSentToReview?: boolean;
};

// prettier-ignore
const cases: Case[] = [
  {who: 'a woman', is: {...WOMAN, ...NEW}, state: LET_IN, allows: 'all'},
  {who: 'a declined woman', is: {...WOMAN, ...DECLINED}, state: LET_IN, allows: 'all'},
  {
    who: 'a woman without a selfie',
    is: {...WOMAN, ...NEW, verification: 'required'},
    state: LET_IN,
    allows: 'all',
  },
  {who: 'a woman on the premium screen', is: {...WOMAN, ...NEW}, top: 'BuyPremium', state: HELD},
  {who: 'a man in the questionnaire', is: {...NEW, tags: ['onboarding.granted']}, state: Initial},
  {
    who: 'a new man',
    is: NEW,
    state: HELD,
    opens: ALMOST_THERE,
    allows: 'photoReminder',
    isSentToReview: true,
  },
  {
    who: 'a new man whose selfie is to be sent again',
    is: {...NEW, verification: 'resend'},
    state: HELD,
    opens: ALMOST_THERE,
    allows: 'photoReminder',
  },
  {
    who: 'a man in review',
    is: IN_REVIEW,
    state: HELD,
    opens: ALMOST_THERE,
    allows: 'photoReminder',
  },
  {who: 'one who is taking a photo', is: IN_REVIEW, top: 'AddPhotoFromCamera', state: HELD},
  {who: 'one on the discount screen', is: IN_REVIEW, top: 'BuyPremiumWithDiscount', state: HELD},
  {who: 'one whom Veya has added', is: IN_REVIEW, top: 'StartDating', state: HELD},
  {
    who: 'one inside who is writing',
    is: {...IN_REVIEW, ...INSIDE},
    top: 'Chat',
    state: HELD,
    allows: 'all',
  },
  {
    who: 'one who may look around from the status screen',
    is: {...IN_REVIEW, ...INSIDE},
    top: 'WaitingListStatus',
    state: HELD,
    opens: 'FeedTab',
    allows: 'all',
  },
  {
    who: 'one who came for a companion',
    is: {...IN_REVIEW, ...INSIDE, advertising: 'ai.bot.flow'},
    state: HELD,
    opens: ALMOST_THERE,
    allows: 'photoReminder',
  },
  {
    who: 'an approved man whom Veya has added',
    is: {waitlist: 'approved'},
    top: 'StartDating',
    state: LET_IN,
    opens: 'FeedTab',
    allows: 'all',
  },
  {
    who: 'one who takes his selfie',
    is: {waitlist: 'approved'},
    top: 'VerifyPhotoUpload',
    state: LET_IN,
    opens: 'FeedTab',
    allows: 'all',
  },
  {
    who: 'one who is editing his profile',
    is: {waitlist: 'approved'},
    top: 'EditAccountText',
    state: LET_IN,
    allows: 'all',
  },
  {who: 'an invited man', is: {...NEW, ...INVITED}, state: LET_IN, allows: 'all'},
  {
    who: 'an invited man who was declined',
    is: {...DECLINED, ...INVITED},
    state: HELD,
    opens: INCOMPLETE,
  },
  {
    who: 'a subscriber',
    is: {...NEW, tags: {subscription: true}},
    state: LET_IN,
    allows: 'allButFullPrice',
  },
  {
    who: 'a declined subscriber',
    is: {...DECLINED, tags: {subscription: true}},
    state: LET_IN,
    allows: 'allButFullPrice',
  },
  {who: 'a declined man', is: DECLINED, state: HELD, opens: INCOMPLETE},
  {
    who: 'one on his way',
    is: DECLINED,
    step: 'LocationRequestAfterWL',
    state: HELD,
    opens: 'LocationRequestAfterWL',
  },
  {
    who: 'one without new information',
    is: DECLINED,
    step: REPEAT,
    state: HELD,
    opens: `${REPEAT} in-progress`,
    allows: 'photoReminder',
  },
  {
    who: 'one in his second review',
    is: SECOND_REVIEW,
    step: REPEAT,
    state: HELD,
    opens: `${REPEAT} in-progress`,
    allows: 'photoReminder',
  },
  {who: 'one whose step is gone', is: SECOND_REVIEW, state: HELD, allows: 'all'},
  {
    who: 'one who is choosing interests',
    is: SECOND_REVIEW,
    step: 'InterestsQuestionAfterWL',
    state: HELD,
  },
  {
    who: 'one declined again while away',
    is: {...DECLINED, declinedCount: 2},
    step: REPEAT,
    state: HELD,
    opens: INCOMPLETE,
  },
];

describe.each(cases)('$who', ({is, step = null, top, state, opens, allows, isSentToReview}) => {
  // Runs the case seven times, holding back a different load each time. With "waitList" last, for
  // example, the other six are answered before it, and a man must not be let in on what they say.
  test('gets the same decision whichever answer comes last, and is not let in before', async () => {
    for (const last of ALL) {
      // Set before enter, so that the handler finds the step when it starts, and set again in each
      // round because leave resets the store.
      context.waitingList.actions.setStep(step);
      const id = enter(is, top);
      // Keeps every state passed through, so that a man who is let in for a moment is noticed even
      // if he is held in the end.
      const states = new Set<NotificationState>();
      subscription.add(handler.shouldNotifyUser$.subscribe(next => states.add(next)));
      await load(ALL.filter(name => name !== last));
      await load([last]);
      await until(() => handler.shouldNotifyUser === state && (!allows || popups.length > 0));
      // The expected state may be reached before an unwanted screen or request turns up, so those
      // get time to appear.
      await settle();
      // Compared as one object, so that a failure also names the load that came last. The sets
      // drop repeats: opening the same screen twice counts as once.
      expect({
        last,
        wasLetIn: states.has(LET_IN),
        opened: [...new Set(opened)],
        popups: [...new Set(popups)],
        reviews: reviewsAsked(id),
      }).toEqual({
        last,
        wasLetIn: state === LET_IN,
        opened: opens ? [opens] : [],
        popups: allows ? [allows] : [],
        reviews: isSentToReview ? 1 : 0,
      });
      // afterEach runs only after the whole loop, so each round has to clean up for the next.
      leave();
    }
  });
});

test('a woman waits for a failed load only until it is repeated', async () => {
  const id = enter(WOMAN);
  // Fails a single time. The test does not load again itself, so being let in below depends on the
  // request being repeated by the code it exercises.
  standIn.server.rule({path: `/users/${id}/tags/experiments`, status: 500, times: 1});
  await expect(load()).rejects.toMatchObject({status: 500});
  await until(() => handler.shouldNotifyUser === ShouldNotify);
  await until(() => handler.isLetIn);
});

test.each([
  {gender: 'fem', state: LET_IN},
  {gender: 'mal', state: HELD},
] as const)('closing the premium screen leaves "$gender" at $state', async ({gender, state}) => {
  enter({gender, ...IN_REVIEW}, 'BuyPremium');
  await load();
  // On the premium screen both are held, the woman included; the change of screen below is what
  // separates them.
  expect(handler.shouldNotifyUser).toBe(HELD);
  show('Feed');
  // The man is held already, so waiting for his state alone would pass at once and miss a wrong
  // change that comes later.
  await settle();
  await until(() => handler.shouldNotifyUser === state);
});

test('neither the state nor a late answer of a woman lets the next man in', async () => {
  const her = enter({...WOMAN, tags: ['onboarding.complete']});
  // Holds back the answers to her tag changes for 200 ms, so that they arrive after she has left.
  standIn.server.rule({method: 'PUT', path: `/users/${her}/tags/*`, delayMs: 200});
  await load();
  const tagRoutine = jest.fn();
  handler.applyOrDeleteNoDiscountTagIfNeeded(tagRoutine);
  leave();
  // Puts the shared handler in the state she would leave behind, so that the man enters with "let
  // in" still set.
  handler.setNotificationState(LET_IN);

  const him = enter(IN_REVIEW);
  await load();
  // Her delayed change has now reached the server. Settling afterwards gives its answer time to
  // come in while he is signed in.
  await until(() => standIn.server.world.member(her).tags.has('onboarding.search.available'));
  await settle();
  expect(handler.shouldNotifyUser).toBe(HELD);
  expect(tagRoutine).not.toHaveBeenCalled();
  expect(standIn.server.world.member(him).tags).not.toContain('no.sub.discount');
});

test('a declined man who is writing hears of it when he is done', async () => {
  enter({...DECLINED, ...INSIDE}, 'Chat');
  await load();
  await until(() => handler.shouldNotifyUser === HELD);
  // An event that has nothing to do with the review makes no difference while he writes:
  // isBusyInside holds for a man who has seen the feed and is in a chat.
  realtimeEvents.emit(WsEventType.UserEventsAdded, {type: 'like.user'});
  await settle();
  expect(opened).toEqual([]);
  show('Contacts');
  await until(() => opened.length);
  expect(opened).toEqual([INCOMPLETE]);
});

test('an invitation that is applied before the review has begun lets a man in', async () => {
  const id = enter({...NEW, verification: 'in-progress'});
  await load();
  // His selfie is still being checked, so the request for a review is waiting. The invitation ends
  // isFirstReview, and with it the need for that request.
  expect(handler.shouldNotifyUser).toBe(HELD);
  standIn.server.control.change(id, INVITED);
  await until(() => handler.isLetIn);
  expect(reviewsAsked(id)).toBe(0);
});

test.each([
  {is: IN_REVIEW, step: null, decision: 'approved', opens: 'FeedTab'},
  {is: IN_REVIEW, step: null, decision: 'declined', opens: INCOMPLETE},
  {is: SECOND_REVIEW, step: REPEAT, decision: 'declined', opens: INCOMPLETE},
] as const)(
  'a man at step $step learns of "$decision" although its event was lost in the background',
  async ({is, step, decision, opens}) => {
    context.waitingList.actions.setStep(step);
    const id = enter(is);
    await load();
    await until(() => opened.length);
    const member = standIn.server.world.member(id);
    // Written straight into the server's record, so that the app hears nothing of the decision. A
    // decline raises the count too: in the second review from 1 to 2.
    member.waitList = decision;
    member.declinedCount += decision === 'declined' ? 1 : 0;
    // The first attempt to read the new tag fails, so catching up has to survive an error as well.
    standIn.server.rule({path: `/users/${id}/tags/waitlist`, status: 500, times: 1});

    const inbox = EventsInbox.shared();
    inbox.start(subscription, id);
    inbox.controlConnection(false);
    // The clock jumps by the inbox's ttl between losing the connection and regaining it, which
    // makes the absence look that long without waiting. It is restored at once so that later times
    // are real.
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + EventsInbox.ttl);
    inbox.controlConnection(true);
    clock.mockRestore();
    // Looks at the last screen because entering has already opened one for the review.
    await until(() => opened.at(-1) === opens);
    expect(handler.shouldNotifyUser).toBe(decision === 'approved' ? LET_IN : HELD);
  },
);

describe('the review', () => {
  // With both values set, reviewNeed answers 'tag' for a declined man who has a selfie. The flag
  // goes first, so that it is already there when the step makes this a second review.
  const improve = () => {
    context.waitingList.actions.setNewInfoUploaded(true);
    context.waitingList.actions.setStep(REPEAT);
  };
  const tagOf = (id: string) => standIn.server.world.member(id).waitList;

  test('begins again although the first request fails, and a second decline shows at once', async () => {
    const id = enter(DECLINED);
    await load();
    standIn.server.rule({method: 'PUT', path: `/users/${id}/tags/waitlist`, status: 500, times: 1});
    improve();
    await until(() => reviewsAsked(id) === 1);
    await settle();
    // The flag outlives the failed request, since without it reviewNeed would see no reason to ask
    // again. It is cleared once the tag has been accepted.
    expect(context.waitingList.selectors.newInfoUploaded).toBe(true);
    await until(() => tagOf(id) === 'in-progress');
    await settle();
    expect(context.waitingList.selectors.newInfoUploaded).toBe(false);

    show('Feed');
    // Forgets the screens of the review, so that what follows can only come from the second
    // decline.
    opened = [];
    standIn.server.control.change(id, {waitlist: 'declined'});
    await until(() => context.waitingList.selectors.declinedCount === 2);
    expect([...new Set(opened)]).toEqual([INCOMPLETE]);
    // One failed request and one repeated: the second decline must not set off a third.
    expect(reviewsAsked(id)).toBe(2);
  });

  test('is not asked for again by the answer to an older request', async () => {
    const id = enter(IN_REVIEW);
    await load();
    // An empty list means no tag. If this answer won over the decline that arrives meanwhile, the
    // man would look new and be sent to a first review.
    standIn.server.rule({path: `/users/${id}/tags/waitlist`, status: 200, body: [], times: 1});
    const late = loads.waitList();
    standIn.server.control.change(id, {waitlist: 'declined'});
    await late;
    expect(context.user.tags.selectors.waitList).toBe('declined');
    expect(reviewsAsked(id)).toBe(0);
  });

  describe('with a selfie that is still being checked', () => {
    const CHECKED = {...NEW, verification: 'in-progress'} as const;

    /** Loads the selfie's tag on a clock of the test's own, and lets time pass on it. */
    const waiting = async (run: (id: string) => void) => {
      // Starts with 'resend', for which reviewNeed asks nothing, so that the wait begins only when
      // the tag changes on the fake clock. Loading is done before that, on real time.
      const id = enter({...CHECKED, verification: 'resend'});
      await load();
      jest.useFakeTimers({doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask']});
      const send = jest.spyOn(context.user.tags.actions, 'applyUserWaitListTag');
      // Sends nothing; the calls are counted here instead of in the server's log.
      send.mockImplementation(() => {});
      try {
        standIn.server.control.change(id, {verification: 'in-progress'});
        // One millisecond short of six seconds. After run has made its change, another 1000 ms
        // brings the total to 6999 and passes the limit.
        jest.advanceTimersByTime(5999);
        expect(send).not.toHaveBeenCalled();
        run(id);
        jest.advanceTimersByTime(1000);
        return send.mock.calls.length;
      } finally {
        // The count has been read before this runs, as restoring also clears the recorded calls.
        // It runs after a failed expectation too, so no later test inherits the fake clock.
        send.mockRestore();
        jest.useRealTimers();
      }
    };
    const changed = (fields: AccountFields) => (id: string) =>
      standIn.server.control.change(id, fields);

    test('begins once after six seconds, also for whoever follows a man who left during them', async () => {
      // He leaves during the wait, so nothing is sent for him. The next man then gets exactly one
      // request, although his selfie is verified and his tags change before the time is up.
      expect(await waiting(leave)).toBe(0);
      expect(await waiting(changed({verification: 'verified', tags: {hidden: true}}))).toBe(1);
    });

    test('does not undo an approval', async () => {
      // Once the tag is 'approved' it is no longer null, so the first review has lapsed when the
      // time is up.
      expect(await waiting(changed({waitlist: 'approved'}))).toBe(0);
    });

    test('gives way to a new selfie when this one is refused', async () => {
      // 'required' turns the need from 'tag' into 'selfie': the camera's prompt opens and no
      // request goes out.
      expect(await waiting(changed({verification: 'required'}))).toBe(0);
      expect(opened.at(-1)).toBe('VerifyPhoto');
    });
  });
});
