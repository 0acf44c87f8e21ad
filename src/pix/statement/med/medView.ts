import { type MedRecord, type MedStep, OPERATIONAL_FAILURE, RESULT, STARTED, STEP } from './operations';

/** Whether the customer has sent or received the payment. */
export type Direction = 'payment' | 'receivement';

interface Texts {
  title: string;
  subtitle: string;
}

export interface MedView {
  banner?: Texts;
  /** A row that opens more details. */
  entry?: { title: string; opens: 'analysis' | 'history' };
}

export const isGranted = (result?: number) => result === RESULT.GRANTED || result === RESULT.PARTLY_GRANTED;
export const isMistake = (record: MedRecord) => record.codigoTipoSolicitacaoDevolucao === OPERATIONAL_FAILURE;

/** Kinds of notifications that report a fraud. */
const FRAUD_NOTICES: unknown[] = [3, 4];
const OF_THE_REQUEST = 2;

/** Whether the payment is displayed as disputed. */
export function shouldContestingAppear(record?: MedRecord | null): boolean {
  if (!record) return false;
  const history = record.indiceOcorrenciaTabela ?? [];
  const started = record.codigoTipoResponsavelInicio;
  const isAt = (step: MedStep, ...states: unknown[]) => states.includes(step.codigoTipoEstadoHistorico);
  const grants = (step: MedStep) => isAt(step, STEP.ANALYSED) && isGranted(record.codigoTipoResultadoSolicitacao);

  if (isMistake(record)) {
    const counts = (step: MedStep) => grants(step) || (started === STARTED.HERE && isAt(step, STEP.IN_ANALYSIS));
    const isWithdrawn = history.some((step) => isAt(step, STEP.WITHDRAWN));
    return !isWithdrawn && history.some((step) => step.codigoTipoHistorico === OF_THE_REQUEST && counts(step));
  }
  const underWay = started === STARTED.ELSEWHERE ? [STEP.BLOCKED, STEP.PARTLY_BLOCKED] : [STEP.IN_ANALYSIS];
  return (
    FRAUD_NOTICES.includes(record.codigoTipoNotificacaoInfracao) &&
    history.some((step) => grants(step) || isAt(step, ...underWay))
  );
}

/** For every kind of block, whether it covers the whole amount or not. */
const TITLE_AND_SUBTITLE: Texts = {
  title: 'Valor bloqueado',
  subtitle: 'Este Pix foi contestado. Se o que havia na conta não cobre o valor, o que entrar também pode ser bloqueado.',
};
const DEFAULT_TITLE_AND_SUBTITLE: Texts = {
  title: 'Pix em análise',
  subtitle: 'Este Pix foi contestado. Avisamos você assim que a análise terminar.',
};

/** Kind 0 means that the block has been lifted. */
export const firstBlockOf = (record: MedRecord) => record.listaBloqueio?.find(({ codigoTipoBloqueio }) => codigoTipoBloqueio > 0);

export const hasBeenReturned = (record: MedRecord) =>
  record.codigoEstadoDevolucao === STEP.ANALYSED && isGranted(record.codigoResultadoNotificacaoInfracao);

/** A refused request stays in the history, so the payment may still be displayed as disputed. */
export const hasBeenRefused = ({ codigoTipoResultadoSolicitacao: result, indiceOcorrenciaTabela }: MedRecord) =>
  Boolean(result) &&
  !isGranted(result) &&
  (indiceOcorrenciaTabela ?? []).some(({ codigoTipoEstadoHistorico }) => codigoTipoEstadoHistorico === STEP.ANALYSED);

function endingOf(record: MedRecord): string | undefined {
  if (hasBeenReturned(record)) return 'foi devolvido após análise.';
  return hasBeenRefused(record) ? 'não foi devolvido após análise.' : undefined;
}

/** Explains who has asked for the money and why. */
function contestTexts(record: MedRecord): Texts {
  const name = record.nomeInstituicaoParticipanteCredito ?? '';
  const ending = endingOf(record);
  if (isMistake(record)) {
    return {
      title: 'Pix recebido por engano.',
      subtitle: `O Pix foi recebido indevidamente por falha operacional da instituição ${name} e ${ending ?? 'está em análise.'}`,
    };
  }
  return {
    title: 'Pix contestado.',
    subtitle: `O Pix foi contestado pela instituição ${name} e ${ending ?? 'está em análise por motivos de segurança.'}`,
  };
}

interface Place {
  /** `isChange` is for purchases with change. `tellsBlocks` allows the notice to mention blocked amounts of received payments. */
  isChange?: boolean;
  tellsBlocks?: boolean;
  /** Whether the customer can see the history of disputes. */
  hasHistory?: boolean;
}

/** What the details of a payment show about its dispute. */
export function medView(
  { consultMed, isContesting }: { consultMed?: MedRecord | null; isContesting: boolean },
  direction: Direction,
  { isChange, tellsBlocks, hasHistory }: Place = {},
): MedView {
  if (!isContesting) return {};
  const record = consultMed ?? {};
  const isHere = record.codigoTipoResponsavelInicio === STARTED.HERE;
  const isElsewhere = record.codigoTipoResponsavelInicio === STARTED.ELSEWHERE;
  const isReceivedChange = direction === 'receivement' && isChange;
  const isRegularisation = isReceivedChange && isMistake(record);

  function banner() {
    if (direction === 'payment') return isHere && !isMistake(record) ? contestTexts(record) : undefined;
    if (!isElsewhere) return undefined;
    if (!isReceivedChange) return contestTexts(record);
    if (!tellsBlocks) return undefined;
    if (endingOf(record)) return contestTexts(record);
    return firstBlockOf(record) ? TITLE_AND_SUBTITLE : DEFAULT_TITLE_AND_SUBTITLE;
  }

  return {
    banner: banner(),
    entry: {
      title: isHere && isMistake(record) ? 'Detalhes da regularização' : 'Detalhes da análise',
      opens: hasHistory && isElsewhere && !isRegularisation ? 'history' : 'analysis',
    },
  };
}
