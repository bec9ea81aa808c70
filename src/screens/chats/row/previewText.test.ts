/*
 * Table tests for the two functions that turn a chat's last message, or a channel post, into one
 * line. The rows of the first table are short descriptions that contactWith widens into a contact,
 * while the second table hands over its posts directly. The member's own id is stored before the
 * tests run, because the recipient's id decides whether a message counts as incoming.
 */
import {transformId} from '@/core/utilities/transformId';
import type {Contact} from '@/stores/contacts/contactsState';
import {context} from '@/stores/context';
import type {ChannelMessage} from '@/stores/orvelChat/orvelChatState';
import {prepareContext} from '@/stores/rootContext';
import {channelPreviewText, previewText} from './previewText';

prepareContext();

const ME = '9';

beforeAll(() => context.identity.actions.actualize({id: ME, token: 'token'}));

type Last = {meta?: object; text?: string; beside?: string; to?: string; member?: object};

/**
 * A row without `to` is incoming, since the recipient defaults to ME. A given `member` replaces
 * the default whole: `{}` leaves no name, hence the line that begins with a space.
 */
const contactWith = ({meta = {}, text, beside, to = ME, member = {name: 'Ben'}}: Last) =>
  ({payload: {text, meta, 'recipient-id': to}, text: beside, 'user-details': member}) as Contact;

const own = {to: '12'};
const ai = {member: {isAi: true}};
const move = (action: string) => ({meta: {game: {action}}, text: 'Cats'});
const attached = (type: string) => [{'media-type': type}];

test.each<[Last, string]>([
  [{meta: {deleted: true, deletedBy: '12'}}, 'Ben deleted this chat'],
  [{meta: {deleted: true}, member: {}}, ' deleted this chat'],
  [{meta: {'deleted-by': '12', reference: 'photo:///a'}}, 'This message was deleted'],
  [{meta: {deletedBy: '12'}, to: transformId(ME)}, 'This message was deleted'],
  [{meta: {deletedBy: ME}, ...own}, 'You deleted this message'],
  [{meta: {reference: 'cheers:///rose'}}, 'Gift'],
  [{meta: {reference: 'photo-ai:/a'}, text: '[waves] Me', ...ai}, '[waves] Me'],
  [{meta: {reference: 'photo-ai:/a'}}, 'Photo'],
  [{meta: {reference: 'photo:///a'}, text: 'Me'}, 'Photo'],
  [{meta: {reference: 'video:///a', game: {action: 'start'}}}, 'Video'],
  [{meta: {reference: 'sticker:///a'}, text: 'Update your app'}, 'Sticker'],
  [{meta: {reference: 'giphy:///a'}}, 'Gif'],
  [{meta: {reference: 'song:///a', attachments: attached('image/png')}, text: 'Hear'}, 'Hear'],
  [{meta: {reference: 7, attachments: 7}, text: 'Odd'}, 'Odd'],
  [move('start'), 'Let’s Play Orvel Sparks!'],
  [{...move('end'), ...own}, 'You Stopped the Game.'],
  [move('acceptGame'), 'It’s Their Turn!'],
  [{...move('send'), ...own}, 'It’s Your Turn!'],
  [move('skip'), 'They Skipped the Card.'],
  [move('answer'), 'Cats'],
  [move('constructor'), 'Cats'],
  [{meta: {game: {action: 'answer'}, attachments: attached('video/mp4')}}, 'Video'],
  [{meta: {attachments: attached('image/png')}}, 'Photo'],
  [{meta: {attachments: attached('audio/mp3')}, beside: 'Hear'}, 'Hear'],
  [{text: '[smiles] Hi', ...ai}, 'Hi'],
  [{text: '[smiles] Hi', ...ai, ...own}, '[smiles] Hi'],
  [{text: '[smiles] Hi'}, '[smiles] Hi'],
  [{}, ''],
])('%j reads "%s"', (last, line) => {
  expect(previewText(contactWith(last))).toBe(line);
});

// A post without text, reference or header gives undefined rather than an empty string.
test.each([
  [{text: '<b>Hi {Name}</b>, [link=https://a.test]look[/link]'}, 'Hi Anna, look'],
  [{reference: 'a', meta: {componentsOrder: ['Photo']}}, 'Photo'],
  [{reference: 'a', meta: {}}, 'Video'],
  [{reference: 'a', meta: {winnersListHeader: 'Winners'}}, 'Winners'],
  [{meta: {}}, undefined],
])('the post %j reads "%s"', (post, line) => {
  expect(channelPreviewText(post as ChannelMessage, 'Anna')).toBe(line);
});
