import { isNo, isYes } from '@/core/text';
import { run } from '@/journeys/task/run';
import type { ExchangeDossier } from './dossier';
import type { SendDraft } from './flow';
import { gravaDossieRequest, recuperarTermo } from './operations';

interface Flow {
  draft: Pick<SendDraft, 'isOwn'>;
  change(changes: Partial<SendDraft>): void;
  next(changes: Partial<SendDraft>): Promise<void>;
}

/** Saves the order with its exchange rate, and continues with what is required next: terms, documents or nothing. */
export async function saveDossier({ draft, change, next }: Flow, given: Partial<ExchangeDossier>, changes: Partial<SendDraft>) {
  const saved = await run(() => gravaDossieRequest(given as ExchangeDossier));
  if (!saved) return;
  const { numeroIdentificadorDossieCambio, indicadorDocumentoObrigatorio } = saved;
  // Keep the number, so that another try changes this order instead of creating a new one.
  const dossier = { ...given, numeroIdentificadorDossieCambio };
  change({ ...changes, dossier });
  // For the customer's own accounts, nothing more is required unless the bank says so.
  const needsMore = draft.isOwn ? isYes(indicadorDocumentoObrigatorio) : !isNo(indicadorDocumentoObrigatorio);
  if (!needsMore) return next({ listaDoTermo: undefined, needsDocuments: false });
  const term = await run(() => recuperarTermo({ numeroIdentificadorDossieCambio }));
  if (term) await next({ listaDoTermo: term.listaDoTermo, needsDocuments: term.listaDoTermo === undefined });
}
