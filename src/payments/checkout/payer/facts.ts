/*
 * Turns a charge into the labelled lines that describe it to the payer.
 */
import { type Detail, fact } from '@/journeys/pages/Details';
import { maskCPFCNPJ } from '@/pix';
import { PJ_CODE_VALUE } from '../shared/codes';
import type { Price, Solicitation } from './operations';
import { breakdown } from './values';

export const payeeOf = ({ nomeRecebedor }: Pick<Solicitation, 'nomeRecebedor'>) => `para ${nomeRecebedor}`;

const documentOf = ({ tipoPessoaRecebedor: person, documentoRecebedor: document }: Solicitation) =>
  fact(person === PJ_CODE_VALUE ? 'CNPJ' : 'CPF', maskCPFCNPJ(person, document));

/**
 * A charge is itself a `Price`, so its own amounts are the default. Pass the values calculated for
 * a payment method if they are at hand, as the loan's summary does.
 */
export const chargeFacts = (request: Solicitation, price: Price = request): Detail[] => [
  ...fact('Cobrança', request.nomeSolicitacaoPagamento),
  ...documentOf(request),
  ...fact('Vencimento', request.dataVencimento),
  ...breakdown(price),
];
