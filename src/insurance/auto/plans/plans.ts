/*
 * Turns the insurer's plans and proposals into the titled rows that the coverages screen shows,
 * and its messages into an alert. planSections combines two sources: the guarantees come from the
 * selected plan, while the deductibles and the payment come from the proposal loaded for it. Both
 * arguments must therefore belong to the same plan. coverageRow is shared with the summary of a
 * started quote.
 */
import { inReais } from '@/core/text';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import type { Figure, FigureSection } from '../../kit/Figures';
import type { Cotacoes, PaymentSummary, WireCoverage, WirePlan, WireProposal } from '../records';

/** Formats "1.200.000,00" as an amount, and leaves texts like "7 dias" as they are. */
export function writeOption(option: string): string {
  // "1.200.000,00" loses its dots and gets a decimal point, which gives 1200000. "7 dias" gives
  // NaN.
  const amount = Number(option.replaceAll('.', '').replace(',', '.'));
  // The check for blank text is needed because Number('') is 0, which would turn an empty option
  // into an amount of zero.
  return option.trim() && !Number.isNaN(amount) ? inReais(amount) : option;
}

export const coverageRow = ({ textoDescricaoCobertura, textoDescricaoOpcao }: WireCoverage): Figure => ({
  label: textoDescricaoCobertura,
  value: writeOption(textoDescricaoOpcao),
});

/** Entries with the number 0 are only for the insurer's internal use. */
export const guaranteesOf = ({ listaCobertura }: WirePlan) =>
  listaCobertura
    .filter(({ codigoCobertura, numeroOrdemCobertura }) => codigoCobertura !== 0 && numeroOrdemCobertura !== 0)
    .sort((one, other) => one.numeroOrdemCobertura - other.numeroOrdemCobertura);

const paymentRow = ({ codigoParcela, valorParcela, valorPremioTotal, textoTipoCobranca }: PaymentSummary): Figure => ({
  label: `${codigoParcela}x ${inReais(valorParcela)}`,
  value: inReais(valorPremioTotal),
  description: `${textoTipoCobranca} s/ juros`,
});

export function planSections(plan: WirePlan, { dadosCotacao, formaPagamento }: WireProposal): FigureSection[] {
  const { item, textoDescricaoFranquia, valorFranquiaTotal } = dadosCotacao.resultado.cotacao;
  // filter makes a new array, so sort doesn't reorder the list inside the loaded proposal. Entries
  // with the code 0 are left out.
  const deductibles = (item.listaCobertura ?? [])
    .filter(({ codigoDetalhamentoFranquia }) => codigoDetalhamentoFranquia !== 0)
    .sort((one, other) => one.codigoDetalhamentoFranquia - other.codigoDetalhamentoFranquia);
  // The row with the total deductible follows the detailed ones and is there even if there are
  // none. Without formaPagamento, the payment section keeps only the row about the yearly term.
  return [
    { title: 'Garantias', rows: guaranteesOf(plan).map(coverageRow) },
    {
      title: 'Franquia',
      rows: [
        ...deductibles.map((each) => ({
          label: each.textoDetalhamentoFranquia,
          value: inReais(each.valorFranquia),
        })),
        { label: textoDescricaoFranquia, value: inReais(valorFranquiaTotal) },
      ],
    },
    {
      title: 'Pagamento',
      rows: [
        ...(formaPagamento ? [paymentRow(formaPagamento)] : []),
        { label: 'Vigência anual', description: 'Proteção para colisão, roubo/furto, incêndio e danos a terceiros.' },
      ],
    },
  ];
}

/** The insurer's messages about a quote. The first one only says that the calculation was successful, so it is skipped. */
export const executionText = ({ listaDadoExecucao = [] }: Partial<Cotacoes>) =>
  listaDadoExecucao
    .slice(1)
    .map(({ textoMensagemRetorno }) => `${textoMensagemRetorno}\n`)
    .join('');

export function tellExecution(cotacoes: Cotacoes): void {
  // The text is empty if the insurer sent no messages or just the first one, and then no alert
  // appears.
  const text = executionText(cotacoes);
  if (text) KovAlert.description(text, 'Atenção');
}
