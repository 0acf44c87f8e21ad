/*
 * Describes the last step of the sale: the summary to check, the conditions to read, the amount to
 * approve and the request that hires the insurance. It works from the draft, which must already
 * hold a quote and a chosen payment, plus a debit day if an account pays. The payment method
 * decides which request is sent, and both requests share the same basic fields. After sending, the
 * list of started quotes can tell whether the hiring went through.
 */
import type { Navigation } from '@/core/navigation';
import { orFailure } from '@/core/query';
import { Money, writeMoney } from '@/core/text';
import { writeCost } from '@/journeys/movement/cost';
import { run } from '@/journeys/task/run';
import { amongPolicies } from '../../central/amongPolicies';
import { openDocumentAt } from '../../kit/documents';
import { sendAdjustEvent } from '../../kit/tags';
import { writeDebitDay } from '../../kit/texts';
import type { OtherCard } from '../../quote/payment/OtherCardFields';
import { type Hiring, mustHave } from '../../quote/quote';
import { type AutoDraft, carNameOf, quoteKeyOf, tagsSegAuto } from '../draft';
import {
  detailQuotesRequest,
  includeChooseDebitDayRequest,
  listMessageHelp,
  listStartedQuotes,
  sendPlastic,
} from '../operations';
import { coverageRow, guaranteesOf } from '../plans/plans';
import type { WireCard } from '../records';

/** Fields for both types of payment. */
function hiringBody(draft: AutoDraft) {
  // The instalment's code doubles as the number of instalments, and it's converted because the
  // insurer expects a number.
  const { item } = mustHave(draft.payment, 'payment').plan;
  return {
    ...quoteKeyOf(draft),
    codigoPagamento: item.codigoTipoPagamento,
    quantidadeParcelaSelecionado: Number(item.codigoParcela),
    indicadorEfetivacaoPendenciaBonus: 'N',
  };
}

/**
 * Cards that the insurer listed already have its codes, so the values are just moved to the names
 * that the hiring request uses.
 */
const bankCard = (card: WireCard) => ({
  codigoTipoCartaoCredito: card.codigoTipoCartao,
  nomeTitularCartaoCredito: card.nomePersonalizadoPortador,
  numeroAnoValidadeCartaoCredito: card.numeroAnoValidadeCartaoCredito,
  numeroMesValidadeCartaoCredito: card.numeroMesValidadeCartaoCredito,
  numeroCartaoCredito: card.numeroPlastico,
  codigoIdentificadorAdmCartao: card.codigoAdministradorCartao,
});

/**
 * For a card typed in by the customer, brand and issuer were picked in a form and are converted to
 * the numeric codes of the request.
 */
const otherCard = (card: OtherCard) => ({
  codigoTipoCartaoCredito: Number(card.brand),
  nomeTitularCartaoCredito: card.holder,
  numeroAnoValidadeCartaoCredito: card.year,
  numeroMesValidadeCartaoCredito: card.month,
  numeroCartaoCredito: card.number,
  codigoIdentificadorAdmCartao: Number(card.issuer),
});

export function confirmWithCreditCardRequest(draft: AutoDraft, password: string) {
  const { method, source } = mustHave(draft.payment, 'payment');
  const card = method.kind === 'other card' ? otherCard(source.item) : bankCard(source.item);
  return sendPlastic({ ...hiringBody(draft), ...card }, password);
}

export function confirmWithDebitAccountRequest(draft: AutoDraft, password: string) {
  // One chosen day fills both day fields. They have to agree, and the sandbox refuses the request
  // if they differ.
  const day = mustHave(draft.debitDay, 'the debit day');
  return includeChooseDebitDayRequest({ ...hiringBody(draft), diaDebito: day, diaPreferencial: day }, password);
}

async function findConditions() {
  // The help lines are pieces of a single address, so they are joined without a separator. A space
  // or line break between them would spoil it.
  const { listaAjuda = [] } = await listMessageHelp({ nomeMapa: 'SVLMACNG' });
  return listaAjuda.flatMap(({ listaTextoLinha = [] }) => listaTextoLinha).join('');
}

async function onPressConditions(navigation: Navigation) {
  sendAdjustEvent(tagsSegAuto.KovSegAutoBTMAceite);
  await run(async () => openDocumentAt(await findConditions(), 'Condições gerais', navigation), {
    title: 'Erro ao carregar o arquivo',
  });
}

/** If the insurer doesn't describe the quote, it's what the customer has chosen from its plans. */
async function findPlan({ plan, ...draft }: AutoDraft) {
  const { numeroSequencialCotacao } = quoteKeyOf(draft);
  const { data: quote, failure } = await orFailure(detailQuotesRequest({ numeroSequencialCotacao }));
  if (quote) {
    const { cotacaoSeguro, coberturas } = quote;
    return { name: cotacaoSeguro.dadoResposta.textoCodigoOfertaCoberturaSeguro, guarantees: coberturas?.listaCotacao ?? [] };
  }
  // Without a chosen plan there is nothing to fall back on, so the request's own failure is passed
  // on.
  if (!plan) throw failure;
  return { name: plan.textoDescricaoPlano, guarantees: guaranteesOf(plan) };
}

export const autoHiring: Hiring<AutoDraft> = {
  async summary(draft, goTo) {
    const { name, guarantees } = await findPlan(draft);
    const { method, source, plan } = mustHave(draft.payment, 'payment');
    // The debit day is shown if the method asks for one and there is more than one payment.
    // Otherwise this entry is false and is filtered out below.
    const paying = [source.label, method.asksDay && plan.payments.length > 1 && writeDebitDay(draft.debitDay)];
    return [
      {
        title: 'Carro',
        rows: [
          {
            label: carNameOf(draft),
            description: [draft.papers?.board, draft.papers?.chassis].filter(Boolean).join('\n'),
            onPress: () => goTo('AutoChassisScreen'),
          },
          // The insurer only decides about this car when the insurance has been signed.
          { label: 'Vistoria', description: 'A seguradora pode pedir uma vistoria do carro antes de o seguro começar.' },
        ],
      },
      {
        title: `Plano ${name}`,
        // Not every quote lists its guarantees, and without any row the plan's name wouldn't be shown either.
        rows: [{ label: 'Vigência anual' }, ...guarantees.map(coverageRow)],
      },
      {
        title: 'Pagamento',
        rows: [
          { label: 'Parcelamento', value: writeCost(plan.payments) },
          ...(plan.payments.length > 1 ? [{ label: 'Total', value: writeMoney(Money.sum(plan.payments)) }] : []),
          { label: method.name, description: paying.filter(Boolean).join('\n'), onPress: () => goTo('AutoPaymentScreen') },
        ],
      },
    ];
  },
  openConditions: (navigation) => void onPressConditions(navigation),
  action: (draft) => ({
    does: 'hire',
    amount: mustHave(draft.payment, 'payment').plan.payments,
    // Somebody may have two cars of the same model.
    payee: [carNameOf(draft), draft.papers?.board || draft.papers?.chassis].filter(Boolean).join(', '),
  }),
  // A hired quote leaves the list of started ones. If quote 7 was sent and the list now has 5 and
  // 9, the check gives true; if 7 is still there, it gives false. An empty list also gives true.
  trace(draft) {
    const { numeroSequencialCotacao } = quoteKeyOf(draft);
    // The customer may insure several cars.
    return amongPolicies('auto', async () =>
      (await listStartedQuotes()).every((quote) => quote.numeroSequencialCotacaoLista !== numeroSequencialCotacao),
    );
  },
  // Anything but an account is sent as a card, including a draft without a payment, which then
  // stops at mustHave.
  send: (draft, password) =>
    draft.payment?.method.kind === 'account'
      ? confirmWithDebitAccountRequest(draft, password)
      : confirmWithCreditCardRequest(draft, password),
  result: 'AutoSuccessScreen',
};
