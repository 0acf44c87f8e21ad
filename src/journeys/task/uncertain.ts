import { KovError } from '@/core/errors';

const WRONG_PASSWORD = [
  'Senha incorreta',
  'Verifique se sua senha está correta',
  'Erro ao validar senha',
  'Após 3 erros consecutivos, sua senha será bloqueada',
  'A senha informada não confere',
  'G176-314',
  'C416-000',
];
/** What the bank says only when it has done nothing, under whichever status. */
const REFUSALS = [...WRONG_PASSWORD, 'Senha bloqueada', 'Saldo insuficiente'];

const says = ({ message }: Error, texts: string[]) => texts.some((text) => message.toLowerCase().includes(text.toLowerCase()));

export const isWrongPassword = (error: Error) => says(error, WRONG_PASSWORD);

/** Whether it is certain that the bank has done nothing. `refusals` are an operation's own words for that. */
export const isRefusal = (failure: KovError, refusals: string[] = []) =>
  !failure.outcomeUnknown || says(failure, [...REFUSALS, ...refusals]);

export const UNCERTAIN = 'Ainda não sabemos se a operação foi concluída. Confira antes de fazer de novo.';

/** The bank's words come second and as a quotation: they often read like a failure, which isn't certain. */
export const withBankText = (text: string, bankText?: string) => (bankText ? `${text}\n\nO banco informou: “${bankText}”` : text);

/** Stands for a change that the bank may have made or not, so that whoever shows its message says just that. */
export class Unconfirmed extends KovError {
  constructor({ code = '', bankText }: Partial<KovError>) {
    super(withBankText(UNCERTAIN, bankText), { code, bankText, outcomeUnknown: true });
  }
}

/** What the customer is told of a task's failure. A question that got no answer has simply failed. */
export const asTold = (failure: Error) =>
  failure instanceof KovError && failure.wasChanging && !isRefusal(failure) ? new Unconfirmed(failure) : failure;
