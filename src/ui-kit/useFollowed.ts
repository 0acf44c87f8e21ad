import { useState } from 'react';

/** State that the component changes itself, but that is reset whenever its owner passes a different value. */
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
