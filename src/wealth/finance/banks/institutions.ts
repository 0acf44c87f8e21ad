import { enabled } from '@/core/features';

/** This bank, or one that the customer has linked through Open Finance. */
export interface Bank {
  code: number;
  /** Its number in Open Finance, which tells it from all others. */
  brand: number;
  name: string;
  /** It feeds the manager's views. */
  selected: boolean;
}

/** The brand of this bank. */
export const KOV_ID = 999999999;

export const selectedOf = (banks: Bank[]) => banks.filter(({ selected }) => selected);

/** In this pilot the customer chooses single accounts and cards, and the gateway alone knows the choice. */
export const choosesAccounts = () => enabled({ pilot: 'GFP_CONFIG_BANCOS' });

// The gateway has three ways of writing the same two numbers.

export interface Participant {
  codigoInstituicaoParticipante: string;
  numeroMarcaOpenBank: string;
}

type Numbers = Pick<Bank, 'code' | 'brand'>;

/** As `listaInstituicaoParticipante` has them. */
export const participants = (banks: Numbers[]): Participant[] =>
  banks.map(({ code, brand }) => ({ codigoInstituicaoParticipante: String(code), numeroMarcaOpenBank: String(brand) }));

/** The same for a question about entries. */
export const participantsOfEntries = (banks: Bank[]) => (choosesAccounts() ? [] : participants(banks));

export const planningInstitutions = (banks: Bank[]) =>
  banks.map(({ code, brand }) => ({
    codigoInstituicaoParticipante: String(code),
    numeroMarcaParticipanteOpenbanking: String(brand),
  }));

export const balanceInstitutions = (banks: Bank[]) =>
  banks.map(({ code, brand }) => ({ codigoInstituicaoFinanceira: code, numeroMarcaInformacaoOpenbanking: brand }));
