import axios from 'axios';
import {api} from '@/api';
import {buildSettings, clientConfig} from '@/core/config';
import {timeInterval} from '@/core/timeInterval';

export type Gif = {
  id: string;
  title: string;
  aspectRatio: number;
  /** What is sent; a GIF without it cannot be chosen. */
  url?: string;
  previewUrl?: string;
};

type Rendition = {url?: string; width?: string | number; height?: string | number};
type ServiceGif = {
  id: string;
  title?: string;
  images?: {fixed_height_small?: Rendition; downsized?: Rendition};
};
type Answer = {data?: ServiceGif[]; pagination?: {total_count?: number}};

const PAGE = 25;
const REQUEST_TIME = 15 * timeInterval.second;

const gifAdapter = ({id, title, images}: ServiceGif): Gif => {
  const small = images?.fixed_height_small;
  const url = images?.downsized?.url;
  const ratio = (Number(small?.width) || 1) / (Number(small?.height) || 1);
  return {
    id,
    title: title ?? '',
    aspectRatio: Number(ratio.toFixed(3)),
    ...(url && small?.url && {url, previewUrl: small.url}),
  };
};

/** A build without a key asks its own server, which is where the stand-in answers. */
const hostFor = (key: string) =>
  buildSettings.gifHost || (key ? 'https://api.giphy.com' : api.server);

/** A page of a search, or of the trending GIFs when there is no query. */
export const fetchGifs = async (query: string, offset: number) => {
  const key = clientConfig.giphyApiKey;
  const search = query && `&q=${encodeURIComponent(query)}`;
  const {data} = await axios.get<string>(
    `${hostFor(key)}/v1/gifs/${query ? 'search' : 'trending'}` +
      `?api_key=${encodeURIComponent(key)}${search}&limit=${PAGE}&offset=${offset}`,
    {responseType: 'text', timeout: REQUEST_TIME},
  );
  const answer: Answer = JSON.parse(data);
  return {
    gifs: Array.isArray(answer.data) ? answer.data.map(gifAdapter) : [],
    total: answer.pagination?.total_count ?? 0,
  };
};
