/*
 * Compares what one event costs the stores in long and in short lists, and what memory they hold
 * after a chat was read and left. It fills a server with a popular member, lets two jest files
 * measure in processes of their own, and reports their figures. Costs are given as long divided by
 * short, so that the goals do not depend on the speed of the machine.
 */
import {startServer} from '../server/startServer';
import {report} from './measure';
import type {Figures} from './stores/measure';
import {measureInApplication} from './stores/measureInApplication';
import type {ListFigures} from './stores/measureLists';

const CHATS = 500;
const LIKES = 2000;
const LONG_CHAT = 10_000;
const SHORT_CHAT = 10;
const LISTS = {long: 10_000, short: 100};

/** A member whom many write to and like. */
const makePopularMember = ({control, world}: Awaited<ReturnType<typeof startServer>>) => {
  const {id, token} = control.member();
  const others = Array.from({length: LIKES}, () => control.member({gender: 'mal'}).id);
  others.forEach(other => control.act({member: other, does: 'like', to: id}));
  const [long = '', short = '', ...rest] = others;
  // The long and the short chat count towards CHATS, which leaves 498 others.
  rest.slice(0, CHATS - 2).forEach(other => world.dialogs.seed(id, other, 1));
  world.dialogs.seed(id, long, LONG_CHAT);
  world.dialogs.seed(id, short, SHORT_CHAT);
  return {id, token, long, short};
};

const main = async () => {
  const server = await startServer();
  const {id, token, long, short} = makePopularMember(server);
  const {newMessage, memory} = await measureInApplication<Figures>('measure', {
    BENCH_SERVER: server.url,
    BENCH_MEMBER: JSON.stringify({id, token, long, short}),
  });
  // The list measurement answers its requests itself, so the server can close before it.
  await server.close();

  report(
    `A new message in a chat of ${LONG_CHAT}`,
    newMessage.long / newMessage.short,
    `× the time in a chat of ${SHORT_CHAT} (${newMessage.short.toFixed(0)} µs)`,
    2,
  );
  const lists = await measureInApplication<ListFigures>('measureLists', {
    BENCH_SIZES: JSON.stringify(LISTS),
  });
  for (const [name, times] of Object.entries(lists)) {
    report(
      `One event among ${LISTS.long} ${name}`,
      times.long / times.short,
      `× the time among ${LISTS.short} (${times.short.toFixed(0)} µs)`,
      2,
    );
  }
  const megabytes = (bytes: number) => `${(bytes / 2 ** 20).toFixed(1)} MB`;
  report(
    'Memory of the stores once everything was read and left',
    memory.left / memory.lists,
    `× that of the lists (${megabytes(memory.lists)}; ${megabytes(memory.open)} with the chat open)`,
    1.1,
  );
};

// After a failure the server may still be listening, which would keep the process alive.
main().catch(error => {
  console.error(error);
  process.exit(1);
});
