import { KovUser } from '@/core/user';
import { getClientTaxNumber } from '../kit/operations';
import { padTaxNumber } from '../kit/texts';
import { mustHave, type QuoteDraft } from '../quote/quote';
import type { Address, PropertyQuestion } from './object/questionary';
import type { Plan } from './plans/plans';
import type { Locator, PlanReferences, WireQuotation } from './records';

/** Identifies the quote in all requests after the first one. */
export interface Quotation {
  textLocationQuotation: string;
  numberVersionQuotation: number;
  textIdentifierOffer: string;
  textIdentifierChassi: string;
  idProductClause: string;
}

/** The draft of a quote for a home or a business. */
export interface PropertyDraft extends QuoteDraft {
  quotation?: Quotation;
  user?: { nome: string; cpf: string };
  questionary?: PropertyQuestion[];
  /** Where the property is. */
  insuredAddress?: Address;
  currentInsuredObject?: { id: string };
  plan?: Plan;
  /** In years. */
  term?: number;
  /** The id of the chosen gift. */
  benefit?: string;
  benefitAddress?: number;
  /** The insurer's ids for the contacts and owners already saved in this quote. */
  registered?: Registered;
}

export interface Registered {
  /** The number itself, because the insurer has no ids for phones. */
  phone?: string;
  email?: string;
  address?: string;
  /** The number of the mailing address in the list of the customer's addresses. */
  addressNumber?: number;
  /** Keyed by what they own. Owners whose data still equal `told` aren't sent again. */
  owners?: Record<number, { id?: string; told: string }>;
}

export const readQuotation = async (answer: WireQuotation) => ({
  quotation: {
    textLocationQuotation: answer.textoLocalizarCotacao,
    numberVersionQuotation: answer.numeroVersaoCotacao,
    textIdentifierOffer: answer.textoIdentificadorOferta,
    textIdentifierChassi: answer.textoIdentificadorChassi,
    idProductClause: answer.nomeIdentificadorArquivoProdutoClausula,
  } satisfies Quotation,
  user: await proponentOf(answer),
});

async function proponentOf({ requisicao }: WireQuotation): Promise<NonNullable<PropertyDraft['user']>> {
  if (!requisicao) {
    const nome = KovUser.enterpriseName ?? KovUser.account?.nickname ?? '';
    return { nome, cpf: await getClientTaxNumber({ key: KovUser.mci }) };
  }
  const { textoNome, numeroCpfPessoaJuridica } = requisicao.proponente;
  return { nome: textoNome, cpf: padTaxNumber(numeroCpfPessoaJuridica) };
}

export const quotationOf = ({ quotation }: PropertyDraft) => mustHave(quotation, 'the quotation');
export const planOf = ({ plan }: PropertyDraft) => mustHave(plan, 'the plan');

/** The quote's number, under the name that most operations use. */
export const locatorOf = (draft: PropertyDraft): Locator => ({
  textoLocalizarCotacao: quotationOf(draft).textLocationQuotation,
});

export const referencesOf = (draft: PropertyDraft, { id, chassi }: Pick<Plan, 'id' | 'chassi'>): PlanReferences => ({
  ...locatorOf(draft),
  nomeIdentificadorOferta: quotationOf(draft).textIdentifierOffer,
  nomeIdentificadorObjetoSegurado: draft.currentInsuredObject?.id ?? '',
  identificadorPlano: id,
  chassiDoPlano: chassi,
});
