/*
 * Turns the phone and email steps' requests into calls to the bank, taking the protocol, customer
 * number and task code from the `OpeningTask` that callers pass in. A number is proved either by a
 * code, sent with `sendSMS` or `resendSMS` and checked through `authorizeDevice`, or by an
 * activation link, for which `sendFirstLink` tries WhatsApp before SMS. The operations name the
 * same values differently, so the mapping of fields is kept here. Only `emailRegister` changes the
 * stored client.
 */
import { KovError } from '@/core/errors';
import { orFailure } from '@/core/query';
import { KovClientManager } from '../../core/client';
import { refusalOf } from '../../core/refusalOf';
import type { OpeningTask } from '../../core/useTask';
import { deviceType } from '../../core/variant';
import {
  CHANNEL,
  findHolderPhone,
  type Phone,
  registerEmail,
  resendSmsCode,
  saveWhatsappOptIn,
  sendActivationLink,
  sendSmsCode,
  validateSmsCode,
} from './operations';

export const sendSMS = ({ client, jobCode, variant }: OpeningTask, { ddd, phoneNumber }: Phone) =>
  sendSmsCode({
    codigoCliente: client.mci,
    tipoEquipamento: deviceType(),
    numeroDDDCelular: ddd,
    numeroCelular: phoneNumber,
    codigoTipoSolicitacaoConta: variant.requestType,
    numeroCpfSecretariaReceitaFederal: client.cpf,
    numeroProtocoloSolicitacaoConta: client.protocol,
    numeroTarefaSolicitacaoConta: jobCode,
  });

export const resendSMS = ({ identity }: OpeningTask, { ddd, phoneNumber }: Phone) =>
  resendSmsCode({ codigoTipoEquipamento: deviceType(), ...identity, codigoDdd: ddd, numeroTelefone: phoneNumber });

/** Authorises this phone for the request. */
export function authorizeDevice({ identity }: OpeningTask, codigoLiberacao: string) {
  // Requests with a customer number need an account too. There isn't one yet, so zeros are sent.
  const account = 'codigoCliente' in identity && { agencia: 0, conta: 0 };
  // Without `codigoCliente` in the identity, `account` is false, and spreading false adds no
  // fields.
  return validateSmsCode({ codigoTipoEquipamento: deviceType(), ...identity, ...account, titularidade: 0, codigoLiberacao });
}

export const recordOptInWhatsapp = ({ client }: OpeningTask, { ddd, phoneNumber }: Phone) =>
  saveWhatsappOptIn({ numeroProtocoloSolicitacaoConta: client.protocol, ddd, cellPhone: phoneNumber });

export async function emailRegister({ client, jobCode, variant }: OpeningTask, typed: string) {
  const email = typed.trim().toLowerCase();
  await registerEmail({
    codigoTipoSolicitacaoConta: variant.requestType,
    numeroCpfSRF: client.cpf,
    numeroProtocoloAberturaConta: client.protocol,
    numeroTarefaAberturaConta: jobCode,
    codigoCliente: client.mci,
    textoEmail: email,
  });
  // Reached only after the bank has accepted the address, so a rejected call leaves the stored
  // email as it was. The stored value is the trimmed, lower-case one that was sent.
  KovClientManager.update({ email });
}

/**
 * Only builds the body and sends nothing. The sandbox reads these same field names when a phone is
 * registered.
 */
export const typedPhone = ({ client, jobCode }: OpeningTask, { ddd, phoneNumber }: Phone) => ({
  numeroProtocoloSolicitacaoConta: client.protocol,
  numeroTarefaSolicitacaoConta: jobCode,
  numeroDiscagemDiretaDistanciaCelula: ddd,
  numeroCelula: phoneNumber,
});

/** The first holder's number. If the bank doesn't tell it, the one that the applicant has just given will do. */
export async function readHolderPhone({ client: { protocol, ddd, phone } }: OpeningTask): Promise<Phone> {
  const { data: told, failure } = await orFailure(findHolderPhone({ numeroProtocoloSolicitacaoConta: protocol }));
  // The bank's answer wins. The stored number counts only if both area code and phone are there,
  // since half a number is of no use.
  const found = told ?? (ddd && phone ? { ddd, phoneNumber: phone } : undefined);
  // The bank's own failure says more than the general message, which is left for when there was no
  // failure and no number either.
  if (!found) throw failure ?? new KovError('Não encontramos o celular do seu pedido.');
  return found;
}

const BRAZIL = 55;

export const sendLink = ({ client }: OpeningTask, { ddd, phoneNumber }: Phone, isByWhatsapp: boolean) =>
  sendActivationLink({
    codigoTitular: 0,
    numeroTelefone: phoneNumber,
    numeroDiscagemDiretaDistancia: ddd,
    codigoTipoEquipamento: deviceType(),
    numeroDiscagemDiretaInternacional: BRAZIL,
    codigoCanal: isByWhatsapp ? CHANNEL.WHATSAPP : CHANNEL.SMS,
    codigoFornecedorTelecomunicacao: 0,
    numeroProtocoloProduto: client.protocol,
  });

/** Sends the link by WhatsApp or, if the bank refuses because the number has none, by SMS. Returns whether it was by WhatsApp. */
export async function sendFirstLink(task: OpeningTask, phone: Phone): Promise<boolean> {
  const refusal = await refusalOf(sendLink(task, phone, true));
  // A failure of this second attempt isn't caught, so it reaches the caller.
  if (refusal) await sendLink(task, phone, false);
  return !refusal;
}
