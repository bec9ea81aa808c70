/** Rejects when the promise has not settled after so many milliseconds. The work itself goes on. */
export const within = <T>(time: number, promise: Promise<T>) =>
  new Promise<T>((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error(`No answer within ${time} ms`)), time);
    promise.then(resolve, reject).finally(() => clearTimeout(timer));
  });
