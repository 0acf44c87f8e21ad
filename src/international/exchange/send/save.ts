import { run } from '@/journeys/task/run';
import type { ExchangeDossier } from './dossier';
import type { SendDraft } from './flow';
import { gravaDossieRequest, recuperarTermo } from './operations';

interface Flow {
  change(changes: Partial<SendDraft>): void;
  next(changes: Partial<SendDraft>): Promise<void>;
}

/** Has the exchange system keep the dossier and its quote, and goes on to what it wants first: a term accepted, documents, or nothing. */
export async function saveDossier({ change, next }: Flow, given: Partial<ExchangeDossier>, changes: Partial<SendDraft>) {
  const saved = await run(() => gravaDossieRequest(given as ExchangeDossier));
  if (!saved) return;
  const { numeroIdentificadorDossieCambio, indicadorDocumentoObrigatorio } = saved;
  // When the rest fails, the next try changes this dossier in place of leaving it behind.
  const dossier = { ...given, numeroIdentificadorDossieCambio };
  change({ ...changes, dossier });
  if (indicadorDocumentoObrigatorio === 'N') return next({ listaDoTermo: undefined, needsDocuments: false });
  const term = await run(() => recuperarTermo({ numeroIdentificadorDossieCambio }));
  if (term) await next({ listaDoTermo: term.listaDoTermo, needsDocuments: term.listaDoTermo === undefined });
}
