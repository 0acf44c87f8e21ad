import { type Ref, type RefCallback, useCallback, useEffect, useImperativeHandle, useRef } from 'react';

/** A component that can be called from outside. `ref` and `onRef` deliver the same handle. */
export interface Held<H> {
  ref?: Ref<H>;
  onRef?(handle: H): void;
}

/** Gives the owner a handle that always calls the newest functions. */
export function useHandle<H extends object>({ ref, onRef }: Held<H>, handle: H) {
  const latest = useRef(handle);
  latest.current = handle;
  const held = useRef<H>(null);
  held.current ??= new Proxy(handle, { get: (_, name) => latest.current[name as keyof H] });
  useImperativeHandle(ref, () => held.current as H, []);
  useEffect(() => onRef?.(held.current as H), []);
}

/** The same for a component whose handle is the element that it draws. */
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
