import { trackStates } from '@/journeys/tracker/states';
import { faseList, stateList } from '../constants';
import type { ProposalPhase } from '../records';
import type { PhaseScreen } from './openPhase';

interface PhaseItem {
  title: string;
  description: string;
  nextScreen: PhaseScreen;
}

/** The phases that the customer completes, in the order of the bank's codes. The hiring phase has its own button. */
const items: Record<number, PhaseItem | undefined> = {
  [faseList.PROPERTY]: {
    title: 'Imóvel',
    description: 'Quem pode mostrar o imóvel',
    nextScreen: 'PropertyContactForm',
  },
  [faseList.PROPONENTS]: {
    title: 'Proponentes',
    description: 'Quem compra com você',
    nextScreen: 'Proponents',
  },
  [faseList.DOCUMENTATION]: {
    title: 'Documentos',
    description: 'Fotos ou PDFs de cada documento',
    nextScreen: 'ProposalDocuments',
  },
  [faseList.DPS]: {
    title: 'Seguro habitacional',
    description: 'Declaração de saúde de quem compra',
    nextScreen: 'DS2.0',
  },
  [faseList.CREDIT_ANALYSIS]: {
    title: 'Análise de crédito',
    description: 'Valores, prazo e dia do débito',
    nextScreen: 'HiringCreditAnalysis',
  },
};

const stateOfPhase = trackStates({
  [stateList.NOT_STARTED]: { label: 'Não iniciada', tone: 'to do' },
  [stateList.IN_PROGRESS]: { label: 'Em andamento', tone: 'to do' },
  [stateList.PENDING]: { label: 'Com pendência', tone: 'returned' },
  [stateList.COMPLETED]: { label: 'Concluída', tone: 'done' },
  [stateList.REJECTED]: { label: 'Reprovada', tone: 'ended' },
  [stateList.WAITING]: { label: 'Aguardando', tone: 'waiting' },
  [stateList.IN_ANALYSIS]: { label: 'Em análise', tone: 'waiting' },
});

type Phase = ReturnType<typeof ProposalPhase>;

export const phaseItems = (phases: Phase[]) =>
  phases.flatMap(({ faseCode, faseStateCode }) => {
    const item = items[faseCode];
    return item ? [{ ...item, faseStateCode, state: stateOfPhase(faseStateCode) }] : [];
  });

export const isWithBank = (state: number) => state === stateList.WAITING || state === stateList.IN_ANALYSIS;

/** True once the whole proposal has been sent, even if the bank has already answered. */
export const isSent = (hiringState: number) =>
  isWithBank(hiringState) || hiringState === stateList.COMPLETED || hiringState === stateList.REJECTED;

/** The state of the last phase is the bank's answer to the whole proposal. */
export const hiringStateOf = (phases: Phase[]) =>
  phases.find(({ faseCode }) => faseCode === faseList.HIRING)?.faseStateCode ?? stateList.NOT_STARTED;
