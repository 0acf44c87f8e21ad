import type { QuoteDraft } from '../quote/product';
import type { Cotacao, Cotacoes, CustomerContacts, QuoteKey, WireQuestion } from './records';

/** As typed. */
export interface ContactData {
  ddd: string;
  phone: string;
  email: string;
}

export interface ChosenVehicle {
  codeManufacturerSelected?: string;
  nameManufacturerSelected?: string;
  /** The insurer's one code for a model and its version. */
  codeBrandVehicle?: number;
  nameModelSelected?: string;
  yearManufacturing?: number;
  yearModel?: number;
}

export interface AutoDraft extends QuoteDraft {
  contactData?: ContactData;
  /** What the insurer knows of the customer. */
  known?: CustomerContacts;
  cotacao?: Cotacao;
  vehicle?: ChosenVehicle;
  /** What the insurer asks about the driver. */
  driverQuestions?: WireQuestion[];
  cotacoes?: Cotacoes;
  papers?: { board: string; chassis: string };
  papersQuestions?: WireQuestion[];
}

/** For the steps after the first contact. */
export function cotacaoOf({ cotacao }: AutoDraft): Cotacao {
  if (!cotacao) throw new TypeError('No quote has been begun yet');
  return cotacao;
}

export function quoteKeyOf(draft: AutoDraft): QuoteKey {
  const { numeroSequencialCotacao, numeroCotacaoSeguradora } = cotacaoOf(draft);
  return { numeroSequencialCotacao, numeroCotacaoSeguradora };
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
