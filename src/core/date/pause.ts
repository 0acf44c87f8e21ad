/**
 * Waits on purpose, for example before asking the bank again. Tests use a much shorter time. For time limits use
 * `timeoutPromise`.
 */
export const pause = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds));
