/** For waiting on purpose, for example before the bank is asked again. Time limits use `timeoutPromise`. Tests wait much shorter. */
export const pause = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds));
