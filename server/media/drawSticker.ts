/*
 * Looks up an emoji's drawing by name in an icon set and renders it as a PNG with a white edge
 * made by an SVG filter.
 */
import {readFileSync} from 'node:fs';
import sharp from 'sharp';

const SIZE = 432;
/**
 * In units of the emoji; it must fit into the margin of 1.5 that the `viewBox` leaves.
 */
const EDGE = 1.1;

let icons: Record<string, {body: string}> | undefined;

/** An emoji with the white edge of a cut-out sticker; nothing when there is none of that name. */
export const drawSticker = async (emoji: string): Promise<Buffer | undefined> => {
  // Read and parsed at the first call only, then kept.
  icons ??= JSON.parse(
    readFileSync(require.resolve('@iconify-json/fluent-emoji-flat/icons.json'), 'utf8'),
  ).icons;
  const body = icons?.[emoji]?.body;
  if (!body) {
    return undefined;
  }
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-1.5 -1.5 35 35" width="${SIZE}" height="${SIZE}"><defs><filter id="edge" x="-0.1" y="-0.1" width="1.2" height="1.2"><feMorphology in="SourceAlpha" operator="dilate" radius="${EDGE}"/><feGaussianBlur stdDeviation="0.15" result="wide"/><feFlood flood-color="#fff"/><feComposite in2="wide" operator="in"/><feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge></filter></defs><g filter="url(#edge)">${body}</g></svg>`;
  return sharp(Buffer.from(drawing)).png().toBuffer();
};
