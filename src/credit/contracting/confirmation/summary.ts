import { KovError } from '@/core/errors';
import type { ScreenFor } from '@/core/navigation';
import { optional } from '@/core/query';
import { inReais, isYes, writeMoney } from '@/core/text';
import { type Detail, fact } from '@/journeys/pages/Details';
import { paysCashback } from '../../lines/line';
import { reporting } from '../../shared/events';
import { monthName } from '../../shared/format';
import type { ReaderParams } from '../../texts/CheckSimulationInfo';
import { type LineText, lineTexts } from '../../texts/lineTexts';
import { ofProposal } from '../back-end/once';
import { checkVulnerableAudience } from '../back-end/operations';
import type { Summary } from '../back-end/port';
import { addedFacts, chosenFigures, type Draft, lineOf } from '../draft';

export const CLAUSES_TITLE = 'Cláusulas Gerais CDC';

/** Nobody can sign without knowing the amount and the instalments, or a contract over "R$ 0,00". */
async function findSummary(draft: Draft): Promise<Summary> {
  const summary = { ...chosenFigures(draft), ...(await draft.backEnd.summary(draft)) };
  const { valorSolicitado = 0, quantidadeParcela = 0, valorParcela = 0 } = summary;
  if (valorSolicitado > 0 && quantidadeParcela > 0 && valorParcela > 0) return summary;
  throw new KovError('Erro ao retornar dados do resumo.');
}

/**
 * In the older back end, customers must read the general terms before they sign, so they can do without these texts. In the newer one,
 * they have nothing else to read.
 */
function loadTexts(draft: Draft) {
  const texts = draft.backEnd.texts(draft).catch(reporting('listar termos'));
  return draft.backEnd.isCloud ? texts : optional(texts);
}

const loadAudience = (draft: Draft) =>
  checkVulnerableAudience({ codigoLinhaCredito: lineOf(draft).codigoLinhaCredito })
    // The misspelling is intentional, because analytics uses this name.
    .catch(reporting('checar vunerabilidades'));

/** Everything that must have loaded before the customer can sign. */
export const loadSummary = ofProposal(async (draft) => {
  const [summary, about, audience] = await Promise.all([findSummary(draft), loadTexts(draft), loadAudience(draft)]);
  const texts = lineTexts(about).filter(({ subject }) => subject !== 'RegulamentoCashback' || paysCashback(draft.line));
  return { summary, texts, lacksTexts: !about, isVulnerable: isYes(audience.indicadorVulnerabilidade) };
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
  ...fact('Seguro', draft.insurance?.nomePlano ?? (summary.valorSeguro ? inReais(summary.valorSeguro) : undefined)),
  ...fact('Meses sem parcela', draft.skipped?.map(monthName).join(' e ')),
  ...fact('Você recebe em', summary.textoFormaLiberacao),
  ...fact('Você paga por', summary.textoFormaCobranca),
  ...fact('Você recebe', draft.received !== undefined && writeMoney(draft.received)),
  ...addedFacts(draft),
];
