import { useEffect, useRef } from 'react';

/** A choice whose option was there and is gone doesn't come back with it. One whose option is still to come stays. */
export function useDropGone(isThere: boolean, drop: () => void) {
  const wasThere = useRef(isThere);
  useEffect(() => {
    if (wasThere.current && !isThere) drop();
    wasThere.current = isThere;
  }, [isThere]);
}
