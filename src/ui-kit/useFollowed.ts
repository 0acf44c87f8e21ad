import { useState } from 'react';

/** A value that a component keeps itself, and that its owner moves by giving another one. */
export function useFollowed<T>(given: T): [T, (value: T) => void] {
  const [last, setLast] = useState({ given });
  const [own, setOwn] = useState({ value: given });
  const isNew = !Object.is(last.given, given);
  if (isNew) {
    setLast({ given });
    setOwn({ value: given });
  }
  return [isNew ? given : own.value, (value) => setOwn({ value })];
}
