import { padTaxNumber } from '../kit/texts';
import { type QuoteDraft, rowOf } from '../quote/product';
import type { Question } from './object/questionary';
import type { Plan } from './plans/plans';
import type { Locator, WireQuotation } from './records';

/** What every later request says of a quotation that the insurer has opened. */
export interface Quotation {
  textLocationQuotation: string;
  numberVersionQuotation: number;
  textIdentifierOffer: string;
  textIdentifierChassi: string;
  idProductClause: string;
}

/** A quote on the insurer's quotation system. */
export interface QuotationDraft extends QuoteDraft {
  quotation?: Quotation;
  user?: { nome: string; cpf: string };
  questionary?: Question[];
  /** The number of the customer's own address where the property is. */
  insuredAddress?: number;
  currentInsuredObject?: { id: string };
  plan?: Plan;
  /** The place among the plan's terms. */
  term?: number;
  /** The id of the premium benefit. */
  benefit?: string;
  benefitAddress?: number;
  /** What the insurer calls the contacts and owners that it has registered for the quotation. */
  registered?: Registered;
}

export interface Registered {
  /** Its number: the insurer names no phones. */
  phone?: string;
  email?: string;
  address?: string;
  /** The customer's own address has a number at the bank; one that was typed in gets it here. */
  addressNumber?: number;
  /** By what they own. Who stays as `told` isn't sent again. */
  owners?: Record<number, { id: string; told: string }>;
}

export const readQuotation = (answer: WireQuotation) => {
  const { textoNome, numeroCpfPessoaJuridica } = answer.requisicao.proponente;
  return {
    quotation: {
      textLocationQuotation: answer.textoLocalizarCotacao,
      numberVersionQuotation: answer.numeroVersaoCotacao,
      textIdentifierOffer: answer.textoIdentificadorOferta,
      textIdentifierChassi: answer.textoIdentificadorChassi,
      idProductClause: answer.nomeIdentificadorArquivoProdutoClausula,
    } satisfies Quotation,
    user: { nome: textoNome, cpf: padTaxNumber(numeroCpfPessoaJuridica) },
  };
};

export const quotationOf = ({ quotation }: QuotationDraft) => rowOf(quotation, 'the quotation');
export const planOf = ({ plan }: QuotationDraft) => rowOf(plan, 'the plan');

/** The locator, as most operations call it. */
export const locatorOf = (draft: QuotationDraft): Locator => ({
  textoLocalizarCotacao: quotationOf(draft).textLocationQuotation,
});
