import { DateUtil } from '@/core/date';
import { StringUtil } from '@/core/text';
import { ANY, type Answer, answer, type Customer } from '@/sandbox';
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
  const { reason, ending, ended, blocked } = dispute;
  const isPayer = isSentBy(customer, transfer);
  const after = (hours: number) => DateUtil.format(new Date(+moment + hours * HOUR), DATES.TIMESTAMP);
  const isWhole = blocked === amount;
  // If an institution reports its own technical error, the refund is granted immediately.
  const isGranted = ending === 'returned' || (reason === 'mistake' && !isPayer);
  const result = isGranted ? RESULT.GRANTED : ending && RESULT.DENIED;
  const steps = [
    STEP.OPENED,
    ...(blocked ? [isWhole ? STEP.BLOCKED : STEP.PARTLY_BLOCKED] : []),
    ...(ending === 'denied' ? [] : [STEP.IN_ANALYSIS]),
    ...(result ? [STEP.ANALYSED] : []),
  ];
  return {
    codigoTipoResponsavelInicio: isPayer ? STARTED.HERE : STARTED.ELSEWHERE,
    codigoTipoSolicitacaoDevolucao: reason === 'mistake' ? OPERATIONAL_FAILURE : 1,
    codigoTipoNotificacaoInfracao: reason === 'fraud' ? 3 : undefined,
    codigoTipoResultadoSolicitacao: result,
    codigoResultadoNotificacaoInfracao: result,
    codigoEstadoDevolucao: ending ? STEP.ANALYSED : STEP.IN_ANALYSIS,
    nomeInstituicaoParticipanteCredito: StringUtil.captilizeWithExceptions((isPayer ? payee : payer).bank),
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

export const answers: Answer[] = [consultTransactionMed, consultSpecialRefundMechanism].map((operation) =>
  answer(operation, (visit) => recordOf(visit.customer, transferOf(visit, visit.body.codigoIdentificadorTransacao)), {
    fields: { codigoIdentificadorTransacao: ANY },
  }),
);
