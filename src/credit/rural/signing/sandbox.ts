/*
 * Answers the two requests for a contract's summary and statement. Both are calculated from the
 * kept proposal on each request, so a test can change the proposal first and see the result on the
 * screen. Amounts are in cents until they are written out.
 */
import { ANY, answer, dayText, quote, writeMoney, yearlyRateOf } from '@/sandbox';
import { formatStringToPercent } from '../../shared/format';
import { writeQuantity } from '../quantities';
import { unitOf } from '../register/items/sandbox';
import { budgetOf, costOf, findProposal, type KeptProposal, premiumOf, termsOf } from '../register/sandbox';
import { requestContractProposalStratum, requestlistProposalSummaryData } from './operations';

/** Prevents line breaks within an amount. */
const cell = (cents: number) => writeMoney(cents).replace(' ', '&nbsp;');

/**
 * The rows appear in this order. Interest during the grace period gets a row only if the quote has
 * some, and a proposal without insurance says "Nenhum" instead of leaving the row out.
 */
function summaryOf(proposal: KeptProposal, today: Date): [string, string][] {
  const { item, size } = proposal;
  const insurances = (proposal.insurances ?? []).map((insurance): [string, string] => [
    insurance.name,
    `${writeMoney(premiumOf(proposal, insurance))}${insurance.isFinanced ? ', junto com o financiamento' : ', à vista na liberação'}`,
  ]);
  const terms = termsOf(proposal, today);
  // Dues depend on today, so the dates shown move with the bank's clock until the contract is
  // signed.
  const { dues, grace } = quote(terms, today);
  const [firstDue] = dues;
  return [
    ['Financiamento', item.name],
    [item.isLivestock ? 'Rebanho' : 'Área', `${writeQuantity(size, item.isLivestock)} ${unitOf(item)}`],
    ['Valor financiado', writeMoney(costOf(proposal))],
    ['Juros', `${formatStringToPercent(yearlyRateOf(terms.monthlyRate))} ao ano`],
    ...(grace ? [['Juros na carência', `${writeMoney(grace.amount)} em ${dayText(grace.due)}`] as [string, string]] : []),
    [terms.count > 1 ? `${terms.count} parcelas a partir de` : 'Vencimento', dayText(firstDue)],
    ...(insurances.length > 0 ? insurances : [['Seguros', 'Nenhum'] as [string, string]]),
  ];
}

/**
 * Cells are inserted as HTML, which is how the total gets its bold type. Within this function
 * `cell` is the text itself and hides the function of that name.
 */
const row = (cells: string[]) => `<tr>${cells.map((cell) => `<td>${cell}</td>`).join('')}</tr>`;

/**
 * The fixed fields beside the handlers match what `loadContract` sends: item 1, version 1 and last
 * occurrence 0.
 */
export const answers = [
  answer(
    requestlistProposalSummaryData,
    ({ bank, customer, body }) => {
      const summary = summaryOf(findProposal(bank, customer, body.numeroProposta), bank.clock.now());
      const listaItem = summary.map(([textoTituloItem, textoDescricaoItem]) => ({ textoTituloItem, textoDescricaoItem }));
      return { listaItem };
    },
    { fields: { numeroSequencialItem: 1, numeroVersaoProposta: 1 } },
  ),
  answer(
    requestContractProposalStratum,
    ({ bank, customer, body }) => {
      const proposal = findProposal(bank, customer, body.numeroProposta);
      const rows = budgetOf(proposal).map(({ name, total }) => row([name, cell(total)]));
      // The total comes from `costOf`, as in the summary, and isn't added up from the rows above
      // it.
      const total = row(['<b>Total</b>', `<b>${cell(costOf(proposal))}</b>`]);
      const HTML = `<h2>${proposal.item.name}</h2><table>${rows.join('')}${total}</table>`;
      // The sandbox always requires the statement. Tests of a contract without one replace this
      // answer.
      return { retornoFormularioFMC: { exibeExtrato: 'S', HTML } };
    },
    { fields: { codigoCliente: ANY, codigoUltimoOcorrencia: 0 } },
  ),
];
