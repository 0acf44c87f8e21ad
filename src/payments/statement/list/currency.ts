import { createContext } from 'react';

/** The statement's currency if it isn't the real, for customers abroad. */
export const Currency = createContext<string | undefined>(undefined);
