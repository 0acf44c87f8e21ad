import { mayFindNothing } from '@/core/request';
import type { Allocation } from '../../distribution/distribution';
import { checkList, pension } from '../../shared/answers';
import type { PensionFund } from '../../shared/operations';
import { readSimulation, type Simulated, type Simulation, type WireSimulation } from '../operations';

/** Sends a request and returns one field of the answer. Fails if the answer lists errors. */
const post = <Q, A extends object, Member extends string>(path: string, member: Member) =>
  pension.post<Q, A, Record<Member, A>>(`v1/vendas/junior/${path}`, { check: checkList, read: (answer) => answer[member] });

/** The simulation remembers what the customer has chosen. */
const keeps = { check: checkList, changes: 'draft' } as const;

type OfSimulation = { numeroIdentificarSimulacao: number };

export interface Suggestion {
  textoTitulo: string;
  valorSugestao: number;
}
export const getListInvestmentSuggestion = pension.get('v1/vendas/junior/sugestoes', {
  check: checkList,
  read: (answer: { listaSugestao?: Suggestion[] }) => answer.listaSugestao ?? [],
});

interface JuniorRequest {
  /**
   * Always asks for a new simulation. With an earlier one's number, the bank may change that one, and the customer would buy
   * something else than its figures on the screen.
   */
  numeroIdentificarSimulacao: 0;
  textoFuncionario?: string;
  /** 0 if the final value is given instead. */
  valorContribuicaoMensal: number;
  valorContribuicaoExtraInicio: number;
  valorReservaProjetado: number;
  textoTipoPlano?: string;
  dataNascimentoJunior?: string;
  dadoProponente: { numeroSexo: number; dataNascimento?: string };
}
export const postSimulateJunior = post<JuniorRequest, WireSimulation, 'textoRespostaSimular'>(
  'simulacao',
  'textoRespostaSimular',
);

export const postGetJuniorProjection = post<
  OfSimulation,
  { listaProjecao?: { valorSaldoProjetado: number }[] },
  'textoRespostaAdquirirProjecao'
>('projecao', 'textoRespostaAdquirirProjecao');

/** The funds for the plan, with their suggested shares. */
export const postFrameJunior = post<OfSimulation, { listaInvestimento?: PensionFund[] }, 'textoRespostaEnquadramento'>(
  'enquadramento',
  'textoRespostaEnquadramento',
);

export interface WalletRequest extends OfSimulation {
  quantidadeInvestimentoContribuicao: number;
  listaInvestimentoContribuicao: Allocation[];
}
export const postCustomizeJuniorWallet = pension.post<WalletRequest>('v1/vendas/junior/carteira', keeps);

/** `codigoEletivo` is "N" for a cover that the customer can't have. The answer doesn't say which one it is. */
type Eligibility = { listaEletivo?: { codigoEletivo: string }[]; quantidadeListaEletivo: number };
export const postChooseRiskJunior = post<OfSimulation, Eligibility, 'textoRespostaEletivoRisco'>(
  'riscos',
  'textoRespostaEletivoRisco',
);

type OfBenefit = OfSimulation & { numeroIdentificarTipoBeneficio: number };
export const postSelectJuniorRisk = pension.post<OfBenefit>('v1/vendas/junior/riscos/selecao', keeps);

type Benefit = { valorContribuicao: number; valorBeneficioRisco: number; numeroProcessoSusep: string };
const NO_BENEFIT: Benefit = { valorContribuicao: 0, valorBeneficioRisco: 0, numeroProcessoSusep: '' };
export const postSimulateRiskJunior = pension.post<
  OfBenefit & { valorContribuicaoRisco: number },
  Benefit,
  { textoRespostaSimularRisco?: Benefit }
>('v1/vendas/junior/riscos/simulacao', {
  ...mayFindNothing,
  check: checkList,
  read: (answer) => answer.textoRespostaSimularRisco ?? NO_BENEFIT,
});

/** 0 if there is no suggestion. */
export type BestDay = { numeroMelhorDiaDebito?: number };
export const getBestDebitDay = pension.get('v1/vendas/junior/melhor-dia', {
  check: checkList,
  read: (answer: BestDay) => answer.numeroMelhorDiaDebito ?? 0,
});

export interface Goal {
  /** The type of payment. */
  option: number;
  objective: string;
  value: number;
  yearConquests: number;
}
export const simulateYouthAccountRequisition = pension.post<
  Goal & { dateBirthday?: string; cpf: string; name: string; surname: string },
  Simulation,
  Simulated
>('v1/vendas/junior/objetivo', { check: checkList, read: (answer) => readSimulation(answer.textoRespostaSimular) });
