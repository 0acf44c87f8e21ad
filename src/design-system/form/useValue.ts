import { useState } from 'react';

/**
 * What a field shows: the value that it is given or, without one, its own. A screen that takes its value back empties
 * the field.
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
