/*
 * Shows the finished draft of a charge and sends it. The draft is first reduced by `inForce`, and
 * both the summary and the request are built from that result. On confirmation the contract is
 * settled first, then the body is built, and `order` gets both the sending and a way to find the
 * charge in today's list. Only a completed order moves on to ChargeIssued.
 */
import { useAnswer } from '@/core/query';
import { type Cents, countOf, Money, onlyDigits, writeMoney } from '@/core/text';
import { foldText } from '@/design-system/search/matchesText';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { DiscountSchedule } from '@/journeys/amounts/DiscountSchedule';
import { writePercent } from '@/journeys/amounts/writePercent';
import { newIn } from '@/journeys/order/newIn';
import { order } from '@/journeys/order/order';
import { Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { run } from '@/journeys/task/run';
import { isCard } from '../../shared/codes';
import { listChargesOfToday } from '../charges/charges';
import { loadContact } from '../contacts/contact';
import { getCurrentCovenant } from '../covenant/current';
import { isPix } from '../covenant/kinds';
import { type CardOffer, postCovenantCreditCardOffer } from '../covenant/operations';
import { Page } from '../shared/Page';
import { chargeValueText } from '../shared/words';
import { chargeBody, inForce, selectedKinds } from './draft';
import { type IssuingProps, useIssuing } from './flow';
import { type ChargeBody, postCharge } from './operations';

/**
 * What remains of the amount after the card fee, with the waiting time if it is known. For 100,00
 * at 4,99% and 31 days, 4,99 is taken off and the text names 95,01 and the 31 days.
 */
function byCard(amount: Cents, { percentualTarifa: fee, quantidadeDiasRepasse: days }: Partial<CardOffer> = {}) {
  // The offer is empty while it loads and for a contract without cards. Returning nothing avoids
  // showing the full amount as if there were no fee.
  if (fee === undefined) return undefined;
  const credit = writeMoney(Money.minus(amount, Money.times(amount, fee / 100)));
  return days === undefined ? credit : `${credit} em ${countOf(days, 'dia')}`;
}

/** The list doesn't tell when a charge is due and who should pay it, so the bank has to search for that. */
function listLike({ numeroConvenio, dataVencimento: due, devedor }: ChargeBody) {
  // The number of digits decides the filter: 11 go to payerCPF, 14 to payerCNPJ. Without a payer,
  // neither filter is set. `Number` drops leading zeros, so this value isn't fit for display.
  const payer = onlyDigits(devedor?.cpfCnpj);
  return listChargesOfToday({
    numeroConvenio,
    initialDueDate: due,
    finalDueDate: due,
    ...(payer && { [payer.length > 11 ? 'payerCNPJ' : 'payerCPF']: Number(payer) }),
  });
}

/** Summary of the charge. Only this screen sends it to the bank. */
export default function ChargeConfirmation(props: IssuingProps) {
  const { draft: all, finish } = useIssuing(props);
  // Use this and not `all` below, or the summary could differ from what is sent.
  const draft = inForce(all);
  const { covenantNumber: numeroConvenio, chargeValue, interestRatePercentageValue: interest, feePercentageValue: fine } = draft;
  const kinds = selectedKinds(draft);
  const takesCards = kinds.some(({ paymentKindCode }) => isCard(paymentKindCode));
  const { data: payer } = useAnswer(loadContact, draft.payerId ?? null);
  // The fee matters only if a card is among the selected kinds, so the offer isn't requested for a
  // charge with Pix alone.
  const { data: offer } = useAnswer(postCovenantCreditCardOffer, { numeroConvenio }, { enabled: takesCards });

  async function confirm() {
    // The draft's own contract wins. Only without one is the current contract used, and
    // `getCurrentCovenant` throws if the customer has none.
    const covenantNumber = numeroConvenio || (await run(getCurrentCovenant))?.numeroConvenio;
    if (!covenantNumber) return;
    // Built once, so that `send` and the search in the list work with the same values.
    const body = chargeBody({ ...draft, covenantNumber });
    // A listed charge counts as this one if its description matches after `foldText` and its
    // amount is equal in cents. Due date and payer are already narrowed down by `listLike`.
    // Comparing in cents keeps decimal fractions out of the test.
    const done = await order({
      title: [
        'Emitir cobrança',
        chargeValue && `de ${writeMoney(chargeValue)}`,
        payer && `para ${payer.name}`,
        `(${draft.chargeName})`,
      ]
        .filter(Boolean)
        .join(' '),
      leave: () => props.navigation.push('MyReceiveHome'),
      send: () => postCharge(body),
      ...newIn(
        () => listLike(body),
        ({ numeroSolicitacaoPagamento }) => numeroSolicitacaoPagamento,
        (listed) =>
          foldText(listed.nomeSolicitacaoPagamento) === foldText(body.nomeSolicitacaoPagamento) &&
          Money.cents(listed.valorSolicitacaoPagamento) === chargeValue,
      ),
    });
    // Without a completed order the customer stays here and the draft isn't finished.
    if (done) finish('ChargeIssued', { issued: done.answer });
  }

  return (
    <Page title="Confirmação" next={{ label: 'Emitir cobrança', onPress: () => void confirm() }}>
      <AmountHead amount={chargeValueText(Money.reais(chargeValue))} text={draft.chargeName} />
      <Details
        details={[
          ...fact('Formas de recebimento', kinds.map(({ title }) => title).join(', ')),
          ...fact('Chave Pix', kinds.find(isPix)?.pixKey?.pixKeyName),
          ...fact('No cartão você recebe', takesCards && byCard(chargeValue, offer)),
          ...fact('Pagador', payer?.name),
          ...fact('Vencimento', draft.dueDate),
          ...fact('Data limite', draft.chargeDeadlineDate),
          ...fact('Juros ao mês', interest > 0 && writePercent(interest)),
          ...fact('Multa', fine > 0 && writePercent(fine)),
        ]}
      />
      <DiscountSchedule discounts={draft.discounts} />
      <Note>
        {draft.hasDueDate
          ? 'Esta cobrança recebe um único pagamento.'
          : 'Sem vencimento, esta cobrança pode ser paga várias vezes até a data limite.'}
      </Note>
    </Page>
  );
}
