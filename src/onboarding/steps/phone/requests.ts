import { KovError } from '@/core/errors';
import { KovClientManager } from '../../core/client';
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
  KovClientManager.update({ email });
}

export const typedPhone = ({ client, jobCode }: OpeningTask, { ddd, phoneNumber }: Phone) => ({
  numeroProtocoloSolicitacaoConta: client.protocol,
  numeroTarefaSolicitacaoConta: jobCode,
  numeroDiscagemDiretaDistanciaCelula: ddd,
  numeroCelula: phoneNumber,
});

export async function readHolderPhone({ client }: OpeningTask): Promise<Phone> {
  const phone = await findHolderPhone({ numeroProtocoloSolicitacaoConta: client.protocol });
  if (!phone) throw new KovError('Não encontramos o celular do seu pedido.');
  return phone;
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
