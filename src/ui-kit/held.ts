import { type Ref, type RefCallback, useCallback, useEffect, useImperativeHandle, useRef } from 'react';

/** For components with functions that the screen can call. `ref` and `onRef` receive the same object. */
export interface Held<H> {
  ref?: Ref<H>;
  onRef?(handle: H): void;
}

/** Provides an object whose functions always use the latest props. */
export function useHandle<H extends object>({ ref, onRef }: Held<H>, handle: H) {
  const latest = useRef(handle);
  latest.current = handle;
  const held = useRef<H>(null);
  held.current ??= new Proxy(handle, { get: (_, name) => latest.current[name as keyof H] });
  useImperativeHandle(ref, () => held.current as H, []);
  useEffect(() => onRef?.(held.current as H), []);
}

/** For components whose ref is the element itself. */
export function useElementRef<E>(held: Held<E>): RefCallback<E> {
  const latest = useRef(held);
  latest.current = held;
  return useCallback((element: E | null) => {
    const { ref, onRef } = latest.current;
    if (typeof ref === 'function') ref(element);
    else if (ref) ref.current = element;
    if (element) onRef?.(element);
  }, []);
}
