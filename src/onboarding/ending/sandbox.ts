/*
 * Answers the closing text request in the sandbox with a sentence that names the product asked
 * about.
 */
import { answerAnyone, openings } from '@/sandbox';
import { findClosingText } from './operations';

export const answers = [
  answerAnyone(findClosingText, ({ body }) => ({
    textofinalizacaoProduto: `Sua ${openings.productOf(body.codigoProdutoOferta).name} já pode receber Pix. Guarde estes dados: é com eles e com a senha de 8 dígitos que você entra.`,
  })),
];
