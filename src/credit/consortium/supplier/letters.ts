import { type Cents, Money } from '@/core/text';
import type { CreditLetter, CreditLetterInUse, PaymentRequest, UsedCreditLetter } from './records';

/** What a letter of credit can still pay, in cents. */
export const worthOf = ({ valorBem, valorDisponivel = valorBem }: CreditLetter) => Money.cents(valorDisponivel);

export const valueOfLetters = (letters: CreditLetter[]) => Money.sum(letters.map(worthOf));

/** Divides the amount among the letters, using up one after the other. Letters that aren't needed stay untouched. */
export function spendLetters(letters: CreditLetter[], cents: Cents): CreditLetterInUse[] {
  let open = cents;
  return letters.flatMap((letter) => {
    const part = Money.min(open, worthOf(letter));
    open = Money.minus(open, part);
    return part > 0 ? [{ ...letter, valorUtilizado: Money.reais(part) }] : [];
  });
}

export const buildUsedCreditLetters = (letters: CreditLetterInUse[]): UsedCreditLetter[] =>
  letters.map((letter) => ({
    codigoGrupo: letter.codigoGrupo,
    numeroCota: letter.numeroCota,
    numeroCartaCredito: letter.numeroAutorizacaoFaturamento,
    valorCartaCredito: letter.valorBem,
    valorUtilizadoCartaCredito: letter.valorUtilizado,
    numeroContratoOperacao: letter.numeroContratoOperacao,
    codigoBem: letter.codigoBem,
    codigoEstadoCartaCredito: '',
  }));

/** The part of the price that is paid from the letters, in reais. */
export const paidAmount = ({ valorBem, valorEntrada }: Pick<PaymentRequest, 'valorBem' | 'valorEntrada'>) =>
  Money.reais(Money.minus(Money.cents(valorBem), Money.cents(valorEntrada)));
