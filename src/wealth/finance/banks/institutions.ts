import { inPilot } from '@/core/features';

/** This bank, or another one that the customer has connected through Open Finance. */
export interface Bank {
  code: number;
  /** The bank's unique number in Open Finance. */
  brand: number;
  name: string;
  /** Whether its data are shown in the finance manager. */
  selected: boolean;
}

/** The `brand` of this bank. */
export const KOV_ID = 999999999;

export const selectedOf = (banks: Bank[]) => banks.filter(({ selected }) => selected);

/**
 * In this pilot, customers choose individual accounts and cards. The server stores the choice, so requests don't contain the
 * banks.
 */
export const choosesAccounts = () => inPilot('GFP_CONFIG_BANCOS');

// The server uses three different formats for the same two numbers.

export interface Participant {
  codigoInstituicaoParticipante: string;
  numeroMarcaOpenBank: string;
}

type Numbers = Pick<Bank, 'code' | 'brand'>;

/** The format of `listaInstituicaoParticipante`. */
export const participants = (banks: Numbers[]): Participant[] =>
  banks.map(({ code, brand }) => ({ codigoInstituicaoParticipante: String(code), numeroMarcaOpenBank: String(brand) }));

/** For requests about entries. Without banks, the server uses the customer's choice of accounts. */
export const participantsOfEntries = (banks: Bank[]) => (choosesAccounts() ? [] : participants(banks));

export const planningInstitutions = (banks: Bank[]) =>
  banks.map(({ code, brand }) => ({
    codigoInstituicaoParticipante: String(code),
    numeroMarcaParticipanteOpenbanking: String(brand),
  }));

export const balanceInstitutions = (banks: Bank[]) =>
  banks.map(({ code, brand }) => ({ codigoInstituicaoFinanceira: code, numeroMarcaInformacaoOpenbanking: brand }));
