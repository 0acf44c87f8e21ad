// A message or link may open a screen that is already open, but about something else. The screen then has to start anew. Otherwise it
// would go on with what the customer has chosen there before, for example with another card.

const OPENING = Symbol('opening');
let openings = 0;

/** Marks parameters. A symbol isn't seen by screens and servers. */
export const startingAnew = (params: object) => ({ ...params, [OPENING]: ++openings });

/** For `key`: changes with each opening that has to start anew. */
export const openingOf = (params?: object) => (params as { [OPENING]?: number } | undefined)?.[OPENING];
