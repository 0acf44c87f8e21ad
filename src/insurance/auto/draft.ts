import type { QuoteDraft } from '../quote/quote';
import type { Cotacao, Cotacoes, CustomerContacts, QuoteKey, WirePlan, WireQuestion } from './records';

/** As typed by the customer. */
export interface ContactData {
  ddd: string;
  phone: string;
  email: string;
}

export interface ChosenVehicle {
  codeManufacturerSelected?: string;
  nameManufacturerSelected?: string;
  /** The insurer has a single code for a model and its version. */
  codeBrandVehicle?: number;
  nameModelSelected?: string;
  yearManufacturing?: number;
  yearModel?: number;
}

export interface AutoDraft extends QuoteDraft {
  contactData?: ContactData;
  /** The contact details that the insurer already has. */
  known?: CustomerContacts;
  cotacao?: Cotacao;
  vehicle?: ChosenVehicle;
  /** If the customer continues with an earlier quote, what its list calls the car. */
  carName?: string;
  /** The insurer's questions about the driver. */
  driverQuestions?: WireQuestion[];
  cotacoes?: Cotacoes;
  /** The one that the customer has chosen from them. */
  plan?: WirePlan;
  papers?: { board: string; chassis: string };
  papersQuestions?: WireQuestion[];
}

/** For steps after the customer has entered the contact details. */
export function cotacaoOf({ cotacao }: AutoDraft): Cotacao {
  if (!cotacao) throw new TypeError('No quote has been begun yet');
  return cotacao;
}

export function quoteKeyOf(draft: AutoDraft): QuoteKey {
  const { numeroSequencialCotacao, numeroCotacaoSeguradora } = cotacaoOf(draft);
  return { numeroSequencialCotacao, numeroCotacaoSeguradora };
}

/** "Araguá Lírio 1.0" */
export function carNameOf(draft: AutoDraft): string {
  const { nameManufacturerSelected, nameModelSelected } = draft.vehicle ?? {};
  const chosen = [nameManufacturerSelected, nameModelSelected].filter(Boolean).join(' ');
  return chosen || draft.carName || `Cotação ${cotacaoOf(draft).numeroSequencialCotacao}`;
}

export const tagsSegAuto = {
  KovSegAutoTelaCondutor: 'sacon1',
  KovSegAutoTelaCoberturas: 'sacob1',
  KovSegAutoBTMAutoLeve: 'salev1',
  KovSegAutoBTMAutoPleno: 'saple1',
  KovSegAutoBTMAutoTotal: 'satot1',
  KovSegAutoBTMChassiAvancar: 'sacha1',
  KovSegAutoTelaDadosSeguroAnterior: 'saant1',
  KovSegAutoBTMMesmoVeiculoSim: 'samvs1',
  KovSegAutoBTMMesmoVeiculoNao: 'samvn1',
  KovSegAutoBTMCartaoKov: 'sacar1',
  KovSegAutoBTMDebitoConta: 'sadeb1',
  KovSegAutoBTMCartaoOutrosBancos: 'saout1',
  KovSegAutoTelaSucesso: 'sasuc1',
  KovSegAutoBTMAceite: 'saace1',
};
