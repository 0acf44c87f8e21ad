/*
 * Answers the three slip operations in the sandbox from the simulated bank's data. Each request
 * first finds its slip through `slipOf`, which refuses numbers outside the customer's own list.
 * Two answers only read, while the third records whether the customer recognises the slip, which
 * `situationOf` later takes into account.
 */
import { DateUtil } from '@/core/date';
import { inReais } from '@/core/text';
import { ANY, answer, dayText, reais, refuse } from '@/sandbox';
import { Recognition } from '../shared/constants';
import { type DdaSlip, membershipOf, slipOf, type Visit } from '../shared/sandbox';
import { acceptRefuse, getBillDetail, getObligationDetail, type ObligationDetail } from './operations';

export const ORIGIN_SYSTEM = 'OBR';

function termsOf({ bank }: Visit, slip: DdaSlip): ObligationDetail {
  // A paid slip is priced on the day of its first payment, so its charges don't grow afterwards.
  // Without a payment the date is undefined.
  const price = bank.slips.priceOn(slip, slip.payments[0]?.date);
  // Charges start the day after the due date: due on 10/05/2026 gives 11/05/2026. Interest always
  // uses this day, the fine only if the slip has no `fineFrom`.
  const late = dayText(DateUtil.addDays(slip.due, 1));
  return {
    emmitingBank: slip.collector.name,
    discount: reais(price.discount),
    reduction: reais(price.rebate),
    fees: reais(price.interest),
    feesPerc: slip.monthlyInterest,
    feesDate: late,
    fines: reais(price.fine),
    finesPerc: slip.fine,
    finesDate: slip.fineFrom ? dayText(slip.fineFrom) : late,
  };
}

export const answers = [
  answer(getBillDetail, (visit) => {
    const { typedLine, guarantor } = slipOf(visit, visit.body.chaveOBR);
    return { linhaDigitavel: typedLine, nomeSacadorAvalista: guarantor?.name };
  }),
  answer(getObligationDetail, (visit) => termsOf(visit, slipOf(visit, visit.body.idServiceNumber)), {
    fields: { idServiceNumber: ANY, originSystem: ORIGIN_SYSTEM },
  }),
  answer(
    acceptRefuse,
    (visit) => {
      const { bank, customer, body } = visit;
      const slip = slipOf(visit, body.numeroUnicoServicoEletronico);
      // Comes before the recognition is stored, so a refused request leaves the former one as it
      // was.
      if (slip.state !== 'open') throw refuse(422, 'Este boleto já foi pago ou agendado');
      // A later reply replaces the earlier one while the slip is open.
      membershipOf(bank, customer).said.set(slip, body.indicadorAceiteObrigacao);
      const lines = [
        body.indicadorAceiteObrigacao === Recognition.ACCEPTED ? 'Boleto reconhecido' : 'Boleto recusado',
        `Beneficiário: ${slip.issuer.name}`,
        `Pagador: ${slip.debtor.name}`,
        `Valor: ${inReais(reais(slip.amount))}`,
        `Vencimento: ${dayText(slip.due)}`,
      ];
      // The receipt answer in the shared sandbox takes the first line as the PDF's title and the
      // others as its content, so the outcome has to stay on top.
      return { comprovante: lines.join('\n') };
    },
    { fields: { numeroUnicoServicoEletronico: ANY, siglaSistemaOrigem: ORIGIN_SYSTEM, indicadorAceiteObrigacao: ANY } },
  ),
];
