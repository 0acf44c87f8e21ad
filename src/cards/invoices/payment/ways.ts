import { missingNeed } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';
import { isYes, Money } from '@/core/text';
import { tell } from '@/journeys/asking/ask';
import { choose } from '@/journeys/asking/choose';
import { bankDay } from '@/journeys/source/bankDay';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { tellFailure } from '../../pages';
import type { Card } from '../../store';
import { centsOf, isClosed, keyOfBill, showPayButton, totalsOf } from '../model';
import { periodsOfAccount } from '../model/periods';
import { loadPeriods, loadSummary } from '../model/queries';
import { translate } from '../model/texts';
import { debitFlow, openTotals, type Payable } from './draft';
import { requestInstallmentProposals } from './operations';

const notice = (title: string, text: string) => tell({ icon: 'payment-attention', title, text });
const SCHEDULED = 'Para pagar de outro jeito, cancele antes o agendamento, nos lançamentos futuros da conta em que foi feito.';
const isStopped = ({ isUnderWay, summary }: Payable) => isUnderWay || centsOf(summary.valorPagamentoAgendado) > 0;

function openAccountDebit(payable: Payable, navigation: Navigation) {
  const amount = openTotals(payable.summary).totalBalance;
  if (amount === 0) notice(translate('invoices.invoiceDetails.bottomSheet.billetTitle'), SCHEDULED);
  else debitFlow.begin({ ...payable, amount, day: bankDay() }, navigation);
}

function openBillet(payable: Payable, navigation: Navigation) {
  if (isStopped(payable)) return notice(translate('invoices.invoiceDetails.bottomSheet.billetTitle'), SCHEDULED);
  const { bill, summary } = payable;
  const { totalBalance, totalMinValue } = totalsOf(summary);
  const billet = {
    numeroSequencialFaturamento: bill.numeroSequencialFaturaContaCartao,
    numeroContaCartao: bill.numeroContaCartao,
    dataFatura: bill.dataVencimentoFatura,
    totalValue: Money.reais(totalBalance),
    valorPagamentoMinimoFatura: Money.reais(totalMinValue),
  };
  navigation.navigate('Billet', { billet });
}

export async function openInstallment(payable: Payable, navigation: Navigation) {
  const { bill } = payable;
  if (isStopped(payable) || !isClosed(bill)) {
    const why = isStopped(payable) ? SCHEDULED : 'Você pode parcelar a fatura depois que ela fechar.';
    return notice(translate('invoices.invoiceDetails.bottomSheet.installmentTitle'), why);
  }
  const offer = await run(
    () => requestInstallmentProposals({ numeroContaCartao: bill.numeroContaCartao }),
    tellFailure(navigation),
  );
  if (!offer) return;
  navigation.navigate('InvoiceInstallment', {
    ...keyOfBill(bill),
    nomeModalidade: bill.nomeModalidade,
    invoiceState: bill.codigoEstadoFatura,
    due: bill.dataVencimentoFatura,
    followsUnpaid: bill.followsUnpaid,
    proposals: offer.listaTabelaProposta ?? [],
    percentualTaxaJurosAtualizacaoMonetaria: offer.percentualTaxaJurosAtualizacaoMonetaria,
  });
}

const byDebit = {
  label: 'Débito em conta',
  description: 'Hoje ou no dia que você escolher',
  iconName: 'wallet',
  value: openAccountDebit,
};
const byBillet = { label: 'Boleto', description: 'Para pagar em qualquer banco', iconName: 'barcode', value: openBillet };
const inInstallments = {
  label: 'Parcelar fatura',
  description: 'Em parcelas fixas, com juros',
  iconName: 'calendar-dollar',
  value: openInstallment,
};

export async function openPaymentBillOptions(payable: Payable, navigation: Navigation) {
  if (isYes(payable.summary.indicadorDebitoContaCorrente)) {
    return KovAlert.alert('Pagamento não permitido para fatura com débito automático.');
  }
  const options = [
    ...(missingNeed({ target: 'AccountDebit' }) ? [] : [byDebit]),
    byBillet,
    ...(isClosed(payable.bill) ? [inInstallments] : []),
  ];
  const way = await choose<typeof openBillet>({ title: 'Como você quer pagar?', options });
  way?.(payable, navigation);
}

/** The card's oldest invoice that isn't fully paid. */
export async function findPayable({ numeroContaCartao }: Card): Promise<Payable | undefined> {
  const bill = periodsOfAccount(await loadPeriods(), numeroContaCartao).find(({ fatura }) =>
    showPayButton(fatura, fatura),
  )?.fatura;
  return bill && { bill, summary: await loadSummary(bill) };
}

export const tellNothingToPay = () => notice('Não há fatura a pagar', 'As faturas deste cartão estão em dia.');
