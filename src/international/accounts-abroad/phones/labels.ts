/*
 * Holds the texts about phones, their codes and the release of the device, as pairs with
 * Portuguese first and English second. The screens read them by key through `useRotulos`, so a
 * changed key has to change there too. Some texts are only the start of a sentence: `enviamosSms`
 * is followed by the phone's label and a full stop, and `reenviarCodigoEm` by the seconds, so
 * neither may end in punctuation.
 */
import type { Labels } from '../labels/own';

/**
 * `satisfies` at the end checks the shape of the entries but keeps the exact keys in the type.
 * `bloquearCelular` is both an option in the list and the yes button of the question, so its
 * wording has to suit both.
 */
export const phoneLabels = {
  celularesExplicacao: [
    'Estes celulares recebem os códigos que confirmam suas transações.',
    'These phones get the codes that confirm your transactions.',
  ],
  celularAtivo: ['Ativo', 'Active'],
  celularBloqueado: ['Bloqueado', 'Blocked'],
  bloquearCelular: ['Bloquear', 'Block'],
  bloquearCelularPergunta: [
    'Ele deixa de receber códigos até você reativar. Quer bloquear?',
    'It gets no codes until you reactivate it. Do you want to block it?',
  ],
  reativarCelular: ['Reativar', 'Reactivate'],
  liberarPorEsteCelular: ['Receber o link de liberação', 'Get the release link'],
  nenhumCelular: ['Nenhum celular cadastrado', 'No registered phone'],
  nenhumCelularTexto: ['Fale com a sua agência para cadastrar um número.', 'Ask your branch to register a number.'],
  digiteCodigo: ['Digite o código que você recebeu', 'Enter the code you received'],
  enviamosSms: ['Enviamos um SMS para', 'We sent a text message to'],
  codigoDe: ['Código', 'Code'],
  codigoIncompleto: ['Digite o código completo', 'Enter the whole code'],
  reenviarCodigo: ['Reenviar código', 'Resend code'],
  reenviarCodigoEm: ['Reenviar código em', 'Resend code in'],
  liberarDispositivo: ['Liberar este aparelho', 'Release this device'],
  liberarDispositivoTexto: [
    'Para transferir por aqui, libere este aparelho uma vez. Enviamos um link por SMS, e você o abre neste aparelho.',
    'To transfer from here, release this device once. We send a link by text message, and you open it on this device.',
  ],
  enviarLink: ['Enviar link', 'Send link'],
  enviarOutroLink: ['Enviar outro link', 'Send another link'],
  linkEnviado: ['Abra o link do SMS neste aparelho', 'Open the link of the text message on this device'],
  linkEnviadoTexto: ['Esta tela espera por você.', 'This screen is waiting for you.'],
  dispositivoLiberado: ['Este aparelho está liberado para transações.', 'This device is released for transactions.'],
  tudoCerto: ['Tudo certo', 'All set'],
  qualCelular: ['Qual celular recebe o SMS?', 'Which phone gets the text message?'],
} satisfies Labels;
