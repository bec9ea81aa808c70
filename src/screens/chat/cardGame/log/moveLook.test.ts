import type {ChatMessage} from '@/stores/messages/chatMessage';
import {CardGameTextStatus} from './CardGameStatusMessage';
import {cardFlags, isFoldedAway, isInvitation, type LoggedMove, lineOf, printOf} from './moveLook';

/** The member's own are written in capitals. */
const messageOf = (word?: string, content = '') =>
  (word && {
    tag: word,
    content,
    timestamp: 0,
    outgoing: word === word.toUpperCase(),
    meta: {game: {action: word.toLowerCase().replace('accept', 'acceptGame')}},
  }) as ChatMessage;

type Case = {is: string; after?: string; next?: string; answer?: string; isLost?: boolean};

const moveOf = ({is, after, next, answer, isLost = false}: Case): LoggedMove => ({
  message: messageOf(is),
  previousCardMessage: messageOf(after, 'Why?'),
  nextCardMessage: messageOf(next),
  nextAnswerMessage: messageOf(answer),
  isLastMessage: !next && !answer,
  isLost,
});

const shown = (move: LoggedMove) =>
  isFoldedAway(move) ? 'nothing' : isInvitation(move) ? 'invitation' : (lineOf(move) ?? 'card');

test.each([
  {is: 'start', shows: 'invitation'},
  {is: 'start', next: 'END', shows: 'invitation'},
  {is: 'start', next: 'ACCEPT', shows: 'nothing'},
  {is: 'START', next: 'end', shows: 'nothing'},
  {is: 'START', next: 'END', shows: 'card'},
  {is: 'START', next: 'accept', isLost: true, shows: 'card'},
  {is: 'END', after: 'start', shows: CardGameTextStatus.YouChooseNotPlay},
  {is: 'end', after: 'START', shows: CardGameTextStatus.UserChooseNotPlay},
  {is: 'END', shows: CardGameTextStatus.YouStop},
  {is: 'end', after: 'send', shows: CardGameTextStatus.UserStop},
  {is: 'SKIP', shows: CardGameTextStatus.YouSkip},
  {is: 'skip', shows: CardGameTextStatus.UserSkip},
  {is: 'unheard', shows: 'card'},
])('"$is" after $after and before $next shows $shows', ({shows, ...move}) => {
  expect(shown(moveOf(move))).toBe(shows);
});

const WAITING = ['showWaitingStatus', 'cardDisabled'];

test.each([
  {is: 'START', flags: [...WAITING, 'hasBadge']},
  {is: 'START', isLost: true, flags: ['cardDisabled']},
  {
    is: 'ACCEPT',
    after: 'start',
    flags: ['isFirstToAnswer', 'showYourTurnStatus', 'shouldOpenCard', 'hasBadge'],
  },
  {is: 'ACCEPT', after: 'start', answer: 'ANSWER', flags: ['isFirstToAnswer', 'shouldOpenCard']},
  {is: 'accept', after: 'START', flags: WAITING},
  {is: 'accept', after: 'START', answer: 'answer', flags: ['shouldOpenCard']},
  {is: 'SEND', flags: ['showYourTurnStatus', 'hasBadge']},
  {is: 'SEND', answer: 'ANSWER', flags: []},
  {is: 'send', flags: WAITING},
  {is: 'send', next: 'skip', flags: ['shouldOpenCard']},
  {is: 'send', next: 'end', flags: ['cardDisabled']},
  {is: 'SEND', after: 'end', flags: ['cardDisabled']},
  {is: 'send', after: 'END', flags: ['cardDisabled']},
])('the card of "$is" before $next and $answer has $flags', ({flags, ...move}) => {
  const raised = Object.entries(cardFlags(moveOf(move))).filter(([, isRaised]) => isRaised);
  expect(raised.map(([flag]) => flag)).toEqual(flags);
});

test('only an acceptance shows the card before it', () => {
  expect(printOf(moveOf({is: 'ACCEPT', after: 'start'}))).toEqual({
    question: 'Why?',
    tag: 'start',
    outgoing: false,
  });
  expect(printOf(moveOf({is: 'ACCEPT'}))).toMatchObject({tag: 'ACCEPT'});
  expect(printOf(moveOf({is: 'SEND', after: 'send'}))).toMatchObject({question: '', tag: 'SEND'});
});
