/*
 * Asks the bank for the text that closes a product's opening.
 */
import { opening } from '../core/operations';

export const findClosingText = opening.post<{ codigoProdutoOferta?: number }, { textofinalizacaoProduto: string }>(
  'v1/produto/texto-final',
);
