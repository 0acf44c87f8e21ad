import { useEffect, useRef } from 'react';

/**
 * Drops a choice when its option disappears, so that it isn't selected again if the option returns. A choice stays if its option
 * hasn't been there yet, because it may still be loading.
 */
export function useDropGone(isThere: boolean, drop: () => void) {
  const wasThere = useRef(isThere);
  useEffect(() => {
    if (wasThere.current && !isThere) drop();
    wasThere.current = isThere;
  }, [isThere]);
}
