type WebPicture = {uri: string; width: number; height: number};

/** The bundler names the file with one pixel a point; denser screens get the one that lies beside it. */
export const densePicture = (picture: WebPicture): WebPicture =>
  devicePixelRatio > 1
    ? {...picture, uri: picture.uri.replace(/\.\w+$/, extension => `@3x${extension}`)}
    : picture;
