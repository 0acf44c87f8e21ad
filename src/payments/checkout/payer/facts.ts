import { type Detail, fact } from '@/journeys/pages/Details';
import { maskCPFCNPJ } from '@/pix';
import { PJ_CODE_VALUE } from '../shared/codes';
import type { Price, Solicitation } from './operations';
import { breakdown } from './values';

export const chargeFacts = (request: Solicitation, price: Price = request): Detail[] => [
  ...fact('Cobrança', request.textoDescricao),
  ...fact(
    request.tipoPessoaRecebedor === PJ_CODE_VALUE ? 'CNPJ' : 'CPF',
    maskCPFCNPJ(request.tipoPessoaRecebedor, request.documentoRecebedor),
  ),
  ...fact('Vencimento', request.dataVencimento),
  ...breakdown(price),
];
