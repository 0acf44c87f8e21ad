import { useState } from 'react';

/**
 * The value that a field shows: `given` or, if that is absent, the field's own. When a screen takes its value back, the field
 * becomes empty.
 */
export function useValue<T>(given: T | null | undefined, empty: T): [T, (value: T) => void] {
  const isGiven = given !== undefined && given !== null;
  const [wasGiven, setWasGiven] = useState(isGiven);
  const [own, setOwn] = useState(empty);
  if (isGiven !== wasGiven) {
    setWasGiven(isGiven);
    if (!isGiven) setOwn(empty);
  }
  return [isGiven ? given : own, setOwn];
}
