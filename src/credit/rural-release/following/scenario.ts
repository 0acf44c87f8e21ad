import type { StateView } from '@/journeys/tracker/states';
import { formatNumberWithDigit } from '../accounts';
import { releaseWords } from '../assistant';
import { DEDUCTIBLE_EXPENSES, NOTIFIED_AGENCY_TEXT } from '../codes';
import type { AllowedEvents, Expense, ExpenseGroup, ReleaseRequest } from '../records';

interface Scenario {
  /** The progress of the request in per cent. */
  progress: number;
  state: StateView;
  words: (typeof releaseWords)['completed'];
}

const completed: Scenario = { progress: 100, state: { label: 'Liberado', tone: 'done' }, words: releaseWords.completed };
const withBank: Scenario = {
  progress: 95,
  state: { label: 'Com o banco', tone: 'waiting', text: 'O banco está cuidando da liberação.' },
  words: releaseWords.registered,
};
const toSign: Scenario = {
  progress: 85,
  state: { label: 'Falta assinar', tone: 'to do', text: 'Confira os dados e assine para liberar o crédito.' },
  words: releaseWords.inProgress,
};

/** Decides between three states: the customer has to sign, the bank is working on the request, or the money has arrived. */
export function tratarCenarioPagina(
  { resultadoAnalise }: Pick<ReleaseRequest, 'resultadoAnalise'>,
  { permiteApenasConsultarSolicitacao }: AllowedEvents,
  isApproved: boolean,
) {
  const isAtBranch = (resultadoAnalise.ocorrenciasAnalise ?? []).some(({ textoDescricaoOcorrenciaAnalise: text }) =>
    text.includes(NOTIFIED_AGENCY_TEXT),
  );
  const isWithBank = !isApproved && (permiteApenasConsultarSolicitacao || isAtBranch);
  return { ...(isApproved ? completed : isWithBank ? withBank : toSign), isWithBank };
}

/** Only the costs that are deducted from the released money. */
export const formatarDespesasSolicitacaoLiberacao = (groups: ExpenseGroup[] = []): Expense[] =>
  groups.find(({ textoDescricao }) => textoDescricao === DEDUCTIBLE_EXPENSES)?.despesas ?? [];

export const debitedAccountOf = (expense: Expense) => ({
  codigoPrefixoAgenciaDebitoComDv: formatNumberWithDigit(
    expense.codigoPrefixoAgenciaDebito,
    expense.digitoVerificadorAgenciaDebito,
  ),
  numeroContaDebitoComDv: formatNumberWithDigit(expense.numeroContaDebito, expense.digitoVerificadorContaDebito),
});
