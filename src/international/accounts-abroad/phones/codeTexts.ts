/*
 * Picks the labels that `SmsCode` needs and adds the failure text and the countdown, such as
 * "Resend code in 30 s".
 */
import { failureText } from '../frame/failures';
import type { Rotulos } from '../labels/own';

/** The texts for `SmsCode`, in the customer's language. */
export const codeTexts = (rotulos: Rotulos) => ({
  label: rotulos.codigoDe,
  confirm: rotulos.confirmar,
  incomplete: () => rotulos.codigoIncompleto,
  resend: rotulos.reenviarCodigo,
  resendIn: (seconds: number) => `${rotulos.reenviarCodigoEm} ${seconds}\u00a0s`,
  why: failureText,
});
