import { KovError } from '@/core/errors';
import type { ScreenFor } from '@/core/navigation';
import { type Detail, fact } from '@/journeys/pages/Details';
import { paysCashback } from '../../lines/line';
import { reportError } from '../../shared/events';
import { formatNumberToCurrency, monthName } from '../../shared/format';
import type { ReaderParams } from '../../texts/CheckSimulationInfo';
import { type LineText, lineTexts } from '../../texts/lineTexts';
import { ofProposal } from '../back-end/once';
import { checkVulnerableAudience } from '../back-end/operations';
import type { Summary } from '../back-end/port';
import { addedFacts, type Draft, lineOf } from '../draft';

export const CLAUSES_TITLE = 'Cláusulas Gerais CDC';

const reporting = (doing: string) => (failure: Error) => {
  reportError(doing, failure);
  throw failure;
};

/** An answer without figures mustn't lead to a contract over "R$ 0,00". */
function checked(summary: Summary): Summary {
  if (summary.valorSolicitado > 0 && summary.quantidadeParcela > 0 && summary.valorParcela > 0) return summary;
  throw new KovError('Erro ao retornar dados do resumo.');
}

/** Everything that must have loaded before the customer can sign. */
export const loadSummary = ofProposal(async (draft) => {
  const { codigoLinhaCredito } = lineOf(draft);
  const [summary, about, audience] = await Promise.all([
    draft.backEnd.summary(draft).then(checked),
    draft.backEnd.texts(draft).catch(reporting('listar termos')),
    // The misspelling is intentional, because analytics uses this name.
    checkVulnerableAudience({ codigoLinhaCredito }).catch(reporting('checar vunerabilidades')),
  ]);
  const texts = lineTexts(about).filter(({ subject }) => subject !== 'RegulamentoCashback' || paysCashback(draft.line));
  return { summary, texts, isVulnerable: audience?.indicadorVulnerabilidade === 'S' };
});

const READERS: Record<string, ScreenFor<ReaderParams> | undefined> = {
  Pagamento: 'CentralCreditAccountHolderAboutPayment',
  Cancelamento: 'CentralCreditAccountHolderAboutCancellation',
  RegulamentoCashback: 'CentralCreditAccountHolderCashbackRegulations',
};

/** The screen for a text, and its parameters. */
export const readerOf = ({ subject, title, text }: LineText): [ScreenFor<ReaderParams>, ReaderParams] => [
  READERS[subject] ?? 'CheckSimulationInfo',
  { title, text, showDownloadBtn: title === CLAUSES_TITLE },
];

/** The customer's choices besides amount and term. */
export const conditionsOf = (draft: Draft, summary: Summary): Detail[] => [
  ...fact(
    'Seguro',
    draft.insurance?.nomePlano ?? (summary.valorSeguro ? formatNumberToCurrency(summary.valorSeguro) : undefined),
  ),
  ...fact('Meses sem parcela', draft.skipped?.map(monthName).join(' e ')),
  ...fact('Você recebe em', summary.textoFormaLiberacao),
  ...fact('Você paga por', summary.textoFormaCobranca),
  ...addedFacts(draft),
];
