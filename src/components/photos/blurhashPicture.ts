import {decode} from 'blurhash';

const HEADERS = 54;
const BYTES_A_PIXEL = 4;

/** The blur as the address of a small bitmap: no canvas, nothing to wait for and nothing to release. */
export const blurhashPicture = (hash: string, width: number, height: number) => {
  const pixels = decode(hash, width, height);
  const file = new Uint8Array(HEADERS + pixels.length);
  const head = new DataView(file.buffer);
  head.setUint16(0, 0x424d); // "BM"
  head.setUint32(2, file.length, true);
  head.setUint32(10, HEADERS, true);
  head.setUint32(14, HEADERS - 14, true);
  head.setInt32(18, width, true);
  head.setInt32(22, -height, true); // rows from the top
  head.setUint16(26, 1, true);
  head.setUint16(28, 8 * BYTES_A_PIXEL, true);
  file.set(pixels, HEADERS);
  for (let pixel = HEADERS; pixel < file.length; pixel += BYTES_A_PIXEL) {
    // A bitmap begins with blue.
    file.subarray(pixel, pixel + 3).reverse();
  }
  return `data:image/bmp;base64,${btoa(String.fromCharCode(...file))}`;
};
