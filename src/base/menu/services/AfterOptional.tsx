import { type ReactNode, useEffect, useState } from 'react';
import { Loaded } from '@/journeys/pages/Loaded';

/** In milliseconds. */
const PATIENCE = 2000;

interface Props {
  /** Whether it's clear what the optional part contains, even if that's nothing. */
  isKnown: boolean;
  /** A part of the screen that may be missing, such as a banner. */
  part: ReactNode;
  /** What is below it. */
  children: ReactNode;
}

/**
 * The rest of a screen below a part that may be missing. It only appears once it stays in its place, or customers would press the wrong
 * entry. If the part takes too long, it comes below the rest.
 */
export function AfterOptional({ isKnown, part, children }: Props) {
  const [state, setState] = useState<'awaited' | 'in time' | 'late'>('awaited');
  if (state === 'awaited' && isKnown) setState('in time');
  useEffect(() => {
    const timer = setTimeout(() => setState((known) => (known === 'awaited' ? 'late' : known)), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  if (state === 'awaited') return <Loaded query={{ data: undefined, error: null, refetch() {} }}>{() => null}</Loaded>;
  return (
    <>
      {state === 'in time' && part}
      {children}
      {state === 'late' && isKnown && part}
    </>
  );
}
