/*
 * Plays the bank's side of disputes for the sandbox. `recordOf` derives a complete record from the
 * `dispute` of a transfer, as seen by the customer who asks, and `answers` returns it for both
 * versions of the request. `notices` reads the same disputes from the bank's past payments and
 * writes a message to each customer involved once an analysis has an end date. Amounts are kept in
 * cents here and divided by 100 for the record.
 */
import { DateUtil } from '@/core/date';
import { capitalizeWithExceptions } from '@/core/text';
import { ANY, type Answer, answer, type Bank, CATEGORIES, type Customer, holdersOf, type Notice, writeMoney } from '@/sandbox';
import { DATES } from '../../shared/tables';
import { isSentBy, type Transfer, transferOf } from '../transfers/sandbox';
import {
  consultSpecialRefundMechanism,
  consultTransactionMed,
  type MedRecord,
  OPERATIONAL_FAILURE,
  RESULT,
  STARTED,
  STEP,
} from './operations';

const HOUR = 3_600_000;

function recordOf(customer: Customer, transfer: Transfer): MedRecord {
  const { dispute, amount, moment, payer, payee } = transfer;
  if (!dispute) return {};
  // If no returned amount is given, a granted refund covers the whole payment.
  const { reason, ending, ended, blocked, returned = amount } = dispute;
  // The same transfer gives two different records: started here for its sender, started elsewhere
  // for the other side.
  const isPayer = isSentBy(customer, transfer);
  const after = (hours: number) => DateUtil.format(new Date(+moment + hours * HOUR), DATES.TIMESTAMP);
  const isWhole = blocked === amount;
  // If an institution reports its own technical error, the refund is granted immediately.
  const isGranted = ending === 'returned' || (reason === 'mistake' && !isPayer);
  // With an amount of 10000 and 4000 returned, the result is partly granted.
  const granted = returned < amount ? RESULT.PARTLY_GRANTED : RESULT.GRANTED;
  // Without a grant, an ending means denied. With neither, the result stays undefined and the step
  // ANALYSED is left out below.
  const result = isGranted ? granted : ending && RESULT.DENIED;
  // The place in this list sets the time: 2, 22, 42 and 62 hours after the payment, unless `ended`
  // dates the last step. A block must stay second, because `timestampBloqueio` is also set to 22
  // hours.
  const steps = [
    STEP.OPENED,
    ...(blocked ? [isWhole ? STEP.BLOCKED : STEP.PARTLY_BLOCKED] : []),
    STEP.IN_ANALYSIS,
    ...(result ? [STEP.ANALYSED] : []),
  ];
  return {
    codigoTipoResponsavelInicio: isPayer ? STARTED.HERE : STARTED.ELSEWHERE,
    codigoTipoSolicitacaoDevolucao: reason === 'mistake' ? OPERATIONAL_FAILURE : 1,
    codigoTipoNotificacaoInfracao: reason === 'fraud' ? 3 : undefined,
    codigoTipoResultadoSolicitacao: result,
    codigoResultadoNotificacaoInfracao: result,
    codigoEstadoDevolucao: ending ? STEP.ANALYSED : STEP.IN_ANALYSIS,
    nomeInstituicaoParticipanteCredito: capitalizeWithExceptions((isPayer ? payee : payer).bank),
    indiceOcorrenciaTabela: steps.map((step, place) => ({
      codigoTipoEstadoHistorico: step,
      codigoTipoHistorico: 2,
      timestampHistorico: step === STEP.ANALYSED && ended ? DateUtil.format(ended, DATES.TIMESTAMP) : after(2 + 20 * place),
    })),
    listaBloqueio: blocked
      ? [{ codigoTipoBloqueio: ending ? 0 : isWhole ? 1 : 2, valorBloqueio: blocked / 100, timestampBloqueio: after(22) }]
      : [],
  };
}

/** Both sides learn how an analysis has ended, even if no money moves then. */
export const notices = ({ pastPix }: Bank): Notice[] =>
  pastPix.flatMap(({ endToEndId, from, to, amount, dispute }) => {
    // Here a missing returned amount counts as 0, which leads to the text about a refusal.
    const { ended: date, returned = 0 } = dispute ?? {};
    if (!date) return [];
    const nameOf = (side: typeof from) => (typeof side === 'string' ? side : holdersOf(side));
    const about = `Pix de ${writeMoney(amount)}`;
    const notice = { ...CATEGORIES.notice, code: `M${endToEndId}`, date, titulo: 'Análise de Pix contestado concluída' };
    // A side that is a string is just a name to display and gets no notice. If both sides are
    // customers, there are two notices with the same code.
    return [from, to].flatMap((side) => {
      if (typeof side === 'string') return [];
      // Money goes back to the payer, so the payer reads 'a sua conta' and the recipient reads the
      // payer's name.
      const [other, receiver] = side === from ? [`para ${nameOf(to)}`, 'a sua conta'] : [`de ${nameOf(from)}`, nameOf(from)];
      const ending = returned === 0 ? 'A devolução foi recusada.' : `${writeMoney(returned)} voltaram para ${receiver}.`;
      return { ...notice, to: side, mensagem: `${about} ${other}. ${ending}`, opens: { opr: 'saldos' } };
    });
  });

/**
 * Both operations share one handler, so a customer gets the same record with or without the
 * history. An undisputed transfer gives an empty record.
 */
export const answers: Answer[] = [consultTransactionMed, consultSpecialRefundMechanism].map((operation) =>
  answer(operation, (visit) => recordOf(visit.customer, transferOf(visit, visit.body.codigoIdentificadorTransacao)), {
    fields: { codigoIdentificadorTransacao: ANY },
  }),
);
