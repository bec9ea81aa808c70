/**
 * Gives types to two imports that bring none of their own: font files, which yield a string, and
 * the light animation player, described only as far as the members listed here.
 */
declare module '*.woff2' {
  const address: string;
  export default address;
}

/** The player without expressions, which would need `eval`. The package types only its main file. */
declare module 'lottie-web/build/player/lottie_light' {
  export type AnimationItem = {
    /**
     * Without `isFrame` the value is a time in milliseconds, with it a frame number.
     */
    goToAndPlay(value: number, isFrame?: boolean): void;
    goToAndStop(value: number, isFrame?: boolean): void;
    pause(): void;
    destroy(): void;
    addEventListener(name: 'DOMLoaded' | 'complete', listener: () => void): () => void;
  };
  const player: {
    loadAnimation(options: {
      container: Element;
      renderer: 'svg';
      animationData: unknown;
      loop: boolean;
      autoplay: boolean;
      initialSegment?: [number, number];
      rendererSettings: {preserveAspectRatio: string};
    }): AnimationItem;
  };
  export default player;
}
