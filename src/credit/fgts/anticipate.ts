/*
 * Turns an FGTS simulation into the draft of a contracting journey and starts that journey.
 * `anticipate` fills in what the simulation has already settled, and the `way` given by the caller
 * adds the back end that takes the proposal, either `chosenYears` or `upToCeiling`. The second one
 * also has its own result screen, which depends on the proposal number that `prepare` adds.
 */
import { withSlashes } from '@/core/date';
import type { Navigation } from '@/core/navigation';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { tell } from '@/journeys/asking/ask';
import { alertError } from '@/journeys/task/run';
import { cloudWith } from '../contracting/back-end/cloud';
import type { BackEnd } from '../contracting/back-end/port';
import { type Draft, datedProposalOf } from '../contracting/draft';
import { beginContracting } from '../contracting/flow';
import { dueOn } from '../contracting/schedule/firstDue';
import type { CreditLine } from '../lines/line';
import { acolherOperacaoFgtsTeto, type FgtsSimulation, registrarPropostaContratacaoAntecipacaoFgtsCloudV1 } from './operations';
import { NOT_FOR_NON_HOLDERS } from './texts';

export const chosenYears: Partial<Draft> = {
  backEnd: cloudWith((draft) => registrarPropostaContratacaoAntecipacaoFgtsCloudV1(datedProposalOf(draft))),
};

const ceiling = cloudWith((draft) => acolherOperacaoFgtsTeto(datedProposalOf(draft)));

/** The result screen needs the proposal's number to show its progress. */
const prepare: BackEnd['prepare'] = async (draft) => {
  // Both must succeed before the function that takes the password exists, so a failure here comes
  // before the signature.
  const [send, key] = await Promise.all([ceiling.prepare(draft), ceiling.proposalKey(draft)]);
  return async (password) => ({ ...(await send(password)), numeroProposta: key.numeroPropostaContratoCredito });
};

export const upToCeiling: Partial<Draft> = { backEnd: { ...ceiling, prepare }, resultScreen: 'CentralCreditFGTSCeilingResult' };

/**
 * Relies on the list being sorted by year: 2030 to 2036 gives "2030 a 2036", and a single year
 * gives "2030". An empty list has no years to name, but `anticipate` turns it away first.
 */
export function describeYears({ listaParcela }: FgtsSimulation): string {
  const [first, last] = [listaParcela[0], listaParcela.at(-1)].map((instalment) => instalment?.anoParcelaFgts);
  return first === last ? String(first) : `${first} a ${last}`;
}

/** Amount, date and term depend on the number of years. */
export function anticipate(line: CreditLine, simulation: FgtsSimulation, way: Partial<Draft>, navigation: Navigation) {
  if (KovUser.isNaoCorrentista()) return tell({ icon: 'ui-warning', text: NOT_FOR_NON_HOLDERS });
  const { valorSolicitado, percentualJuroMensal, listaParcela } = simulation;
  // The customer signs for this amount, and the proposal names the first date.
  if (!valorSolicitado || !listaParcela[0]?.dataVencimentoParcela)
    return alertError('O banco não informou as parcelas. Tente novamente mais tarde.');
  // The first instalment speaks for all of them: its amount goes into the term, and its date
  // becomes the first due date.
  const [{ valorParcela, dataVencimentoParcela }] = listaParcela;
  const known = {
    line,
    amount: Money.cents(valorSolicitado),
    isAmountGiven: true,
    ...dueOn(withSlashes(dataVencimentoParcela)),
    deadline: { quantidadeParcela: listaParcela.length, valorParcela, percentualJuroMensal },
    isDeadlineGiven: true,
    additions: { years: { facts: [{ label: 'Saques antecipados', value: describeYears(simulation) }] } },
  };
  // `way` is spread last, so its values win over the known ones.
  beginContracting({ ...known, ...way }, navigation);
}
