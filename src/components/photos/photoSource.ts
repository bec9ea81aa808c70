import {api} from '@/api';
import {getMediaSource, mediaServer, photoHeaders} from '@/core/utilities/getMediaSource';
import type {PhotoTransformation} from '@/core/utilities/photoTransformations';

export type PhotoAddress = {uri: string; headers?: Record<string, string>};

export type MemberPhoto = {
  userId?: string;
  basename?: string | null;
  /** A size suffix such as ".144x144". */
  size?: string;
  transformation?: PhotoTransformation;
};

const isOnOwnHost = (uri: string) =>
  [api.server, mediaServer()].some(server => uri.startsWith(`${server}/`));

/**
 * A kept address may carry the token of an earlier session, so its headers are made anew; no other
 * host is told them.
 */
export const withCurrentHeaders = ({uri}: PhotoAddress): PhotoAddress =>
  isOnOwnHost(uri) ? {uri, headers: photoHeaders()} : {uri};

/** Where the photo is loaded from; nothing when the member has none. */
export const memberPhotoAddress = ({userId, basename, size, transformation}: MemberPhoto) =>
  userId && basename ? getMediaSource({userId, basename, size, transformation}).source : undefined;
