/** Writes down what the customer says. The phone's shell has no way to it yet: there the keyboard's own dictation serves. */
export const listen: undefined | ((signal: AbortSignal) => Promise<string>) = undefined;
