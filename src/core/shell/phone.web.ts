/** In browsers, the sandbox's phone does everything. */
export const onPhone = (): undefined => undefined;
