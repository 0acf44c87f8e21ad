import { NewsService } from '@/core/publisher';
import { inReais, isYes } from '@/core/text';
import type { OverdraftData } from './operations';

export const USUAL_STEP = 100;
const NEWS = { titulo: 'cheque-especial-parametros', diretorio: 505208, localizacao: 1 };

/** The slider's step in reais, which the bank's editors can change. */
export async function findStep(): Promise<number> {
  const { response } = await NewsService.requestNewsByTitle(NEWS);
  return stepIn(response[0]?.resumo);
}

export function stepIn(summary = '{}'): number {
  try {
    const { stepMultiple } = JSON.parse(summary);
    return typeof stepMultiple === 'number' && stepMultiple > 0 ? stepMultiple : USUAL_STEP;
  } catch {
    return USUAL_STEP;
  }
}

const isBarred = (data: OverdraftData) => isYes(data.indicadorInterrupcaoTransacao) || isYes(data.indicadorPendencia);

export const showsUserMessage = (data: OverdraftData) =>
  isYes(data.indicadorExibicaoTela) && !isYes(data.indicadorOferta) && !isBarred(data);

/** Undefined if the limit can't be changed. */
export function getSliderInfo(data: OverdraftData) {
  const { valorLimiteAtual: value, valorLimiteMinimo: minimumValue, valorLimiteMaximo: maximumValue } = data;
  if (isBarred(data) || maximumValue <= minimumValue) return undefined;
  return { label: 'Novo limite', value, minimumValue, maximumValue };
}

export function checkLimit(limit: number, { valorLimiteAtual, valorLimiteMinimo }: OverdraftData): string | undefined {
  if (limit === valorLimiteAtual) return 'Escolha um valor diferente do seu limite atual.';
  if (limit < valorLimiteMinimo) return `O limite não pode ficar abaixo de ${inReais(valorLimiteMinimo)}.`;
}

/** Whether the bank has only received the request. */
export const isPending = (data: OverdraftData, limit: number) =>
  isYes(data.indicadorPendencia) || data.valorLimiteAtual !== limit;

/** No second request is possible while a change is pending. So if none was pending `before`, it's the one that was just sent. */
export const hasTaken = (data: OverdraftData, limit: number, before?: OverdraftData) =>
  data.valorLimiteAtual === limit ||
  (isYes(data.indicadorPendencia) && before !== undefined && !isYes(before.indicadorPendencia));
