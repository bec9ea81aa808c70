import {median, report} from './measure';
import type {ChannelFigures} from './stores/measureChannel';
import {measureInApplication} from './stores/measureInApplication';

const ROUNDS = 3;

const main = async () => {
  const ratios: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    const {thousands} = await measureInApplication<ChannelFigures>('measureChannel');
    ratios.push((thousands.at(-1) ?? 0) / (thousands[0] ?? 1));
  }
  report(
    '10,000 messages through the realtime channel: the last thousand',
    median(ratios),
    '× the first',
    1.3,
  );
};

main().catch(error => {
  console.error(error);
  process.exit(1);
});
