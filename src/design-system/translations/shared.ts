/*
 * Holds shared texts whose language is chosen when they are read. `Common`, `Form` and `Choice`
 * ask `inLanguage` in a getter on each access, so a result that is kept doesn't follow a later
 * change of language. `maskTexts` is a plain object and stays Portuguese.
 */
import { inLanguage } from './language';

// In a file of its own, because the login needs only these texts and has to start quickly.

export const Common = {
  get default() {
    return inLanguage(
      { loading: 'Carregando, aguarde', back: 'Voltar', close: 'Fechar', remove: 'Remover' },
      { loading: 'Loading, please wait', back: 'Back', close: 'Close', remove: 'Remove' },
    );
  },
};

/** The signs that separate the digits of a number aren't counted. */
const lengthOf = (text: string, digits: string, characters: string) =>
  /[^\d\s./()-]/.test(text) ? `${text.length} ${characters}` : `${text.replace(/\D/g, '').length} ${digits}`;

export const Form = {
  get default() {
    return inLanguage(
      {
        required: 'Campo obrigatório',
        submit: 'Continuar',
        help: 'Ajuda',
        // `text` has to be the part that was kept, because its length is reported as what fits:
        // '123.456.789-09' gives "11 dígitos", while 'Rua 12' contains letters and gives "6
        // caracteres".
        tooLong: (text: string) =>
          `Só cabem ${lengthOf(text, 'dígitos', 'caracteres')}, e o final ficou de fora. Ajuste antes de continuar.`,
      },
      {
        required: 'Required field',
        submit: 'Continue',
        help: 'Help',
        tooLong: (text: string) =>
          `Only ${lengthOf(text, 'digits', 'characters')} fit, and the end was left out. Please adjust it before you go on.`,
      },
    );
  },
};

export const Choice = {
  get default() {
    return inLanguage(
      { no_options: 'Não há nada para escolher agora.' },
      { no_options: 'There is nothing to choose from right now.' },
    );
  },
};

export const maskTexts = {
  error: {
    cpf: 'O CPF é inválido',
    cnpj: 'O CNPJ é inválido',
    email: 'O e-mail é inválido',
    cep: 'CEP inválido',
    date: 'Data inválida',
    creditCard: 'Verifique o número do cartão. Mín. 14 dígitos',
  },
};
