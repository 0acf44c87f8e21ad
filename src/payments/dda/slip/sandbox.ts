import { DateUtil } from '@/core/date';
import { StringUtil } from '@/core/text';
import { ANY, answer, dayText, reais, refuse } from '@/sandbox';
import { documentText } from '../../bills/shared/sandbox';
import { Recognition } from '../shared/constants';
import { type DdaSlip, membershipOf, numberOf, recognitionOf, situationOf, slipOf, type Visit } from '../shared/sandbox';
import { acceptRefuse, type BillDetail, getBillDetail, getObligationDetail } from './operations';

export const ORIGIN_SYSTEM = 'OBR';

function detailOf(visit: Visit, slip: DdaSlip): BillDetail {
  const { bank, customer } = visit;
  const price = bank.slips.priceOn(slip, slip.payments[0]?.date);
  const { id, text } = situationOf(visit, slip);
  const late = dayText(DateUtil.addDays(slip.due, 1));
  return {
    numeroUnicoServicoEletronico: numberOf(bank, slip),
    siglaSistemaOrigem: ORIGIN_SYSTEM,
    linhaDigitavel: slip.typedLine,
    nomeCedente: slip.issuer.name,
    documentoCedente: documentText(slip),
    nomeSacado: slip.debtor?.name,
    documentoSacado: (customer.mode === 'PJ' ? StringUtil.formatCNPJ : StringUtil.formatCpf)(slip.debtor?.document ?? ''),
    nomeSacadorAvalista: slip.guarantor?.name,
    nomeBancoEmissor: slip.collector.name,
    valorDocumento: reais(slip.amount),
    dataVencimento: dayText(slip.due),
    situacaoObrigacao: id,
    textoEstadoObrigacao: text,
    indicadorAceiteObrigacao: recognitionOf(visit, slip),
    valorDesconto: reais(price.discount),
    dataLimiteDesconto: slip.discount && dayText(slip.discount.until),
    valorAbatimento: reais(price.rebate),
    valorJuros: reais(price.interest),
    percentualJuros: slip.monthlyInterest,
    dataJuros: late,
    valorMulta: reais(price.fine),
    percentualMulta: slip.fine,
    dataMulta: late,
  };
}

const keys = { numeroUnicoServicoEletronico: ANY, siglaSistemaOrigem: ORIGIN_SYSTEM };

export const answers = [
  answer(getBillDetail, (visit) => detailOf(visit, slipOf(visit, visit.body.chaveOBR))),
  answer(getObligationDetail, (visit) => detailOf(visit, slipOf(visit, visit.body.numeroUnicoServicoEletronico)), {
    fields: keys,
  }),
  answer(
    acceptRefuse,
    (visit) => {
      const { bank, customer, body } = visit;
      const slip = slipOf(visit, body.numeroUnicoServicoEletronico);
      if (slip.state !== 'open') throw refuse(422, 'Este boleto já foi pago ou agendado');
      membershipOf(bank, customer).said.set(slip, body.indicadorAceiteObrigacao);
      const lines = [
        body.indicadorAceiteObrigacao === Recognition.ACCEPTED ? 'Boleto reconhecido' : 'Boleto recusado',
        `Beneficiário: ${slip.issuer.name}`,
        `Pagador: ${slip.debtor?.name}`,
        `Valor: ${StringUtil.formatMoneyInReal(reais(slip.amount))}`,
        `Vencimento: ${dayText(slip.due)}`,
      ];
      return { comprovante: lines.join('\n') };
    },
    { fields: { ...keys, indicadorAceiteObrigacao: ANY } },
  ),
];
