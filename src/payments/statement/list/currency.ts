import { createContext } from 'react';

/** The sign of the statement's currency, where it isn't the real: the home leads customers abroad here too. */
export const Currency = createContext<string | undefined>(undefined);
