import { withDots, withSlashes } from '@/core/date';
import { type Cents, flag, Money } from '@/core/text';
import type { Movement } from '@/journeys/movement/movement';
import type { Figures } from '../shared/figures';
import {
  type Contracted,
  type ContractingInfos,
  type ContractingRequest,
  GIRO_CODE,
  type Guarantee,
  type GuaranteeOption,
  type Offer,
  type PendingSign,
  type SpecialCondition,
} from './operations';

export interface SelectionEntry {
  /** Index in the offer's list of conditions. */
  index: number;
  selected: boolean;
  specialCondition: SpecialCondition;
}

/** The company's request, once the bank has created a proposal for it. */
export interface Summary {
  contractingInfos: ContractingInfos;
  guaranteesContracting: Guarantee[];
  pendingSign: PendingSign;
}

export interface Draft {
  offer: Offer;
  /** What the company has asked for, in cents. Its guarantees cover this amount, also if it borrows less in the end. */
  amount: Cents;
  /** The lower amount that the bank has offered instead, if the company has accepted it. */
  acceptedAmount?: Cents;
  /** The due date of the first instalment, "DD/MM/YYYY". */
  selectedDate: string;
  numberParcelSelected: number;
  guaranteesOptionsSelected: GuaranteeOption[];
  specialConditions: SelectionEntry[];
  reOffer?: { amount: Cents; guaranteeSequencialNumber: number };
  termString?: string;
  proposalNumber: number;
  /** The bank has created the proposal, and nobody has signed it yet. */
  isUnsigned?: boolean;
  summary?: Summary;
  resultContracting?: Contracted;
}

export const workingCapitalOf = ({ valorSolicitado }: Pick<ContractingInfos, 'valorSolicitado'>): Movement => ({
  does: 'borrow',
  amount: Money.cents(valorSolicitado),
  payee: 'capital de giro',
});

/** What the company borrows. */
export const loanOf = ({ amount, acceptedAmount = amount }: Draft) => acceptedAmount;

/** The costs that follow from the company's choices. The bank doesn't always repeat them in its own figures. */
export const chosenFigures = (draft: Draft): Figures => ({
  valorSolicitado: Money.reais(loanOf(draft)),
  quantidadeParcela: draft.numberParcelSelected,
});

const OFFERED = 1;

export const selectionEntries = (conditions: SpecialCondition[] = []): SelectionEntry[] =>
  conditions
    .map((specialCondition, index) => ({ index, selected: false, specialCondition }))
    .filter(({ specialCondition }) => specialCondition.codigoTipoTratamentoCondicao === OFFERED);

export const chosenConditions = (entries: SelectionEntry[]) =>
  entries.filter(({ selected }) => selected).map(({ specialCondition }) => specialCondition);

export const conditionOf = ({ businessCondition }: Offer) => businessCondition.listaCondicaoNegocial[0];

export const newDraft = (offer: Offer): Draft => ({
  offer,
  amount: 0,
  selectedDate: withSlashes(conditionOf(offer).dataMinimoPrimeiroParcelaReposicao),
  numberParcelSelected: 0,
  guaranteesOptionsSelected: [],
  specialConditions: selectionEntries(offer.specialConditions),
  proposalNumber: offer.accountHabilitation.numeroProposta,
});

export const scheduleOf = ({ offer, selectedDate, numberParcelSelected }: Draft) => ({
  dataPrimeiroParcelaReposicao: withDots(selectedDate),
  quantidadeParcelaReposicao: numberParcelSelected,
  codigoPeriodicidadeReposicao: conditionOf(offer).codigoPeriodicidade,
});

export const contractingRequest = ({ offer, amount, specialConditions }: Draft, simulateCode: number): ContractingRequest => ({
  numeroIntencaoNegocio: offer.accountHabilitation.numeroPropostaIntencao,
  codigoSimulacaoCredito: simulateCode,
  numeroProposta: offer.accountHabilitation.numeroProposta,
  codigoLinhaCredito: GIRO_CODE,
  codigoParceiroOrigem: 0,
  codigoInstituicaoFinanceira: 0,
  valorReferencia: Money.reais(amount),
  quantidadeCondicaoEspecial: specialConditions.length,
  listaCondicaoEspecial: specialConditions.map(({ selected, specialCondition }) => ({
    codigoCondicaoEspecial: specialCondition.codigoCondicaoEspecial,
    textoRespostaCondicaoEspecial: flag(selected),
  })),
});
