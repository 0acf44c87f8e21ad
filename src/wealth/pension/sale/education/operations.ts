/*
 * Defines the requests of the education sale and how their answers are checked and unwrapped. The
 * plan simulation, the cover simulation and the fund yields are also wrapped in a report to
 * monitoring, so screens should call the wrapped functions and not the bare requests. The bare
 * ones are exported too, and the sandbox attaches its answers to them.
 */
import { KovError } from '@/core/errors';
import { mayFindNothing } from '@/core/request';
import { checkCount, checkOccurrences, pension } from '../../shared/answers';
import { doPostQuessel, type PensionFund } from '../../shared/operations';
import type { CoverOffer, CoverRequest, WireCover } from '../covers/cover';
import type { BestDay, WalletRequest } from '../junior/operations';
import { readOffer, type Simulated } from '../operations';

const JUNIOR_UNIVERSE_CODE = 78;
const [JUNIOR_UNIVERSE_782, JUNIOR_UNIVERSE_OPERATION_6776263_2] = [782, 6776263];
const [JUNIOR_UNIVERSE_783, JUNIOR_UNIVERSE_OPERATION_7112174_1] = [783, 7112174];
const [JUNIOR_UNIVERSE_785, JUNIOR_UNIVERSE_OPERATION_5025283_3] = [785, 5025283];

/** Reports the result of a request to the bank's monitoring before it is used. Errors in reporting are ignored. */
async function reportJourneyStep<A>(codigoTela: number, codigoOperacao: number, asking: Promise<A>): Promise<A> {
  // Both outcomes become a status, so this line doesn't throw and a failed request is reported
  // too, with its message in place of 200.
  const status = await asking.then(
    () => '200',
    (failure: Error) => failure.message,
  );
  await doPostQuessel({ status, codigoJornada: JUNIOR_UNIVERSE_CODE, codigoTela, codigoOperacao }).catch(() => {});
  // Returning the same promise doesn't repeat the request. It gives the caller the original value,
  // or the original failure, once the report has ended.
  return asking;
}

const AT = 'v1/vendas/educacao';
type OfSimulation = { numeroSimulacao: number };

export const postValidateJuniorData = pension.post<{ nome: string; cpf: string; dataNascimento: string }>(`${AT}/validacao`, {
  ...mayFindNothing,
  check: checkCount,
});

/**
 * The fee is in reais, although the draft keeps it in cents, and the birthday is written
 * "DD/MM/YYYY".
 */
interface Studies {
  numeroCartao: number;
  dataNascimentoJunior: string;
  valorMensalidade: number;
  numeroAnoCurso: number;
}
export const postSimulateJuniorEducation = pension.post<Studies, Simulated>(`${AT}/simulacao`, {
  check: checkCount,
});
/**
 * The offer is read after the report, so a failure while reading it doesn't change the reported
 * status.
 */
export const simulateEducation = async (studies: Studies) =>
  readOffer(
    (await reportJourneyStep(JUNIOR_UNIVERSE_782, JUNIOR_UNIVERSE_OPERATION_6776263_2, postSimulateJuniorEducation(studies)))
      .textoRespostaSimular,
  );

export type Framing = { listaInvestimento?: PensionFund[]; listaCoberturaRisco?: CoverOffer[] };
export const postFrameProductJuniorEducation = pension.post<OfSimulation, Framing, { textoRespostaSimular?: Framing }>(
  `${AT}/enquadramento`,
  {
    check: checkOccurrences,
    // An answer without this part becomes an empty object. Callers then find both lists missing
    // and use their own defaults: no funds, or the fixed pair of covers.
    read: (answer) => answer.textoRespostaSimular ?? {},
  },
);

export const postSimulateEducationRisk = pension.post<CoverRequest, WireCover, { respostaCalculoBeneficio: WireCover }>(
  `${AT}/risco`,
  {
    check: checkOccurrences,
    read: (answer) => answer.respostaCalculoBeneficio,
  },
);
/**
 * The answer is still in reais; readCover turns it into cents and refuses a cover without a price
 * or benefit.
 */
export const simulateEducationRisk = (request: CoverRequest) =>
  reportJourneyStep(JUNIOR_UNIVERSE_783, JUNIOR_UNIVERSE_OPERATION_7112174_1, postSimulateEducationRisk(request));

type Yields = { listaRentabilidade?: Pick<PensionFund, 'id' | 'valorRentabilidadeDozeMeses'>[] };
export const postConsultFundRentabilityBySimulation = pension.post<OfSimulation, Yields>(`${AT}/rentabilidade`, {
  check: checkCount,
});
/**
 * Yields come without the rest of the fund, so educationFunds joins them to the offered funds by
 * id.
 */
export const consultFundYields = (request: OfSimulation) =>
  reportJourneyStep(JUNIOR_UNIVERSE_785, JUNIOR_UNIVERSE_OPERATION_5025283_3, postConsultFundRentabilityBySimulation(request));

export const postCustomizeSuggestedPortfolioJuniorEducation = pension.post<WalletRequest>(`${AT}/carteira`, {
  check: checkCount,
  changes: 'draft',
});

export const getBestEducationDebitDay = pension.get(`${AT}/melhor-dia`, {
  // A day counts whatever else the answer says.
  check: undefined,
  read({ numeroMelhorDiaDebito }: BestDay) {
    // A missing day and a day of 0 both end here, so callers don't get 0 as a suggestion.
    if (!numeroMelhorDiaDebito) throw new KovError('Erro ao obter sugestão de melhor dia de débito.');
    return numeroMelhorDiaDebito;
  },
});
