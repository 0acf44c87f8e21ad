import { useCallback, useState } from 'react';
import type { Quote } from '@/insurance';
import { alertError } from '@/journeys/task/run';
import { type SaleDraft, simulationOf } from '../draft';
import { type Cover, coverTitle } from './cover';

/** The selected covers, by code. The customer can only continue once all of them have a price. */
export function useCovers(quote: Quote<SaleDraft>) {
  const { id } = simulationOf(quote.draft);
  const kept = quote.draft.coversOf === id ? quote.draft.covers : [];
  const [included, setIncluded] = useState(() => new Map<number, Cover | undefined>(kept?.map((cover) => [cover.code, cover])));
  /** Covers with an amount whose price hasn't arrived yet. */
  const [awaited, setAwaited] = useState<number[]>([]);
  const priced = [...included.values()].filter((cover) => cover !== undefined);
  return {
    included,
    priced,
    isPricing: awaited.some((code) => included.has(code)),
    /** Ignores prices that arrive after the cover was removed. */
    price: useCallback((code: number, cover?: Cover, isAwaited = false) => {
      setIncluded((all) => (all.has(code) ? new Map(all).set(code, cover) : all));
      setAwaited((all) => [...all.filter((each) => each !== code), ...(isAwaited ? [code] : [])]);
    }, []),
    include: (codes: number[]) => setIncluded((all) => new Map(codes.map((code) => [code, all.get(code)]))),
    goOn() {
      const open = [...included.keys()].find((code) => !included.get(code));
      if (open === undefined) void quote.next({ covers: priced, coversOf: id });
      else alertError(`Falta o preço da proteção ${coverTitle(open)}. Confira o valor dela, ou retire-a do plano.`);
    },
  };
}

export type Covers = ReturnType<typeof useCovers>;
