import { executeGetUserData } from '@/base/login';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { KovError } from '@/core/errors';
import { optional } from '@/core/query';
import { KovRNPlatform, KovRNUtils } from '@/core/shell';
import { withCheckDigit } from '@/core/text';
import { startAccountChallenge } from '../client';
import { executeGetPhoneNumbers } from '../operations';

/** What is known about a company's user who needs a new password. */
export interface RecoverParams {
  /** The type of password. */
  type: string;
  enterpriseKey?: string;
  nickname?: string;
  /** The account that the password belongs to. */
  dependenciaOrigem?: string;
  numeroContratoOrigem?: string;
}

/** Parameters of the screen "RegisterPasswordPJLastDigits". */
export interface RegistrationParams {
  type: string;
  enterpriseKey: string;
  nickname?: string;
  idSession: string;
  deviceId: string;
  deviceType: number;
  mciPF?: string | number;
  mciPJ?: string | number;
  agencia?: string;
  digitoAgencia?: string;
  conta?: string;
  digitoConta?: string;
}

/** The bank's codes for phones. */
const deviceTypes = { ios: 3, android: 9 };

const NO_PHONE = 'Não há celular cadastrado para esta chave. Cadastre um na sua agência para criar a senha pelo aplicativo.';

/** Collects everything that is needed to register a new password. */
export async function prepareRegistration(params: RecoverParams & { enterpriseKey: string }): Promise<RegistrationParams> {
  const { type, enterpriseKey } = params;
  const deviceType = deviceTypes[KovRNPlatform.getPlatform()];
  const { idDispositivo: deviceId } = await KovRNUtils.getNicknameAndDeviceId();
  // This only tells customers early that they need a phone. If the bank doesn't say how many there are, the next screen finds out.
  const phones = await optional(
    executeGetPhoneNumbers({
      textoChavePessoaJuridica: enterpriseKey,
      codigoTipoEquipamento: deviceType,
      codigoEquipamentoAutorizado: deviceId,
    }),
  );
  if (phones?.quantidadeRegistro === 0) throw new KovError(NO_PHONE);
  const { idSessaoAvaliacao: idSession, nomeCliente } = await startAccountChallenge({ mode: 'PJ', enterpriseKey });
  const numbers = await findCustomerNumbers(enterpriseKey);
  const nickname = params.nickname ?? nomeCliente;
  return { type, enterpriseKey, nickname, idSession, deviceId, deviceType, ...numbers, ...accountParts(params) };
}

/** The numbers may already be stored on the phone. The password can be registered without them. */
async function findCustomerNumbers(enterpriseKey: string) {
  const known = accounts.getAccountByEnterpriseKey(enterpriseKey)?.accountPJ;
  const found = known ?? (await optional(executeGetUserData({ textoChavePessoaJuridica: enterpriseKey })));
  return { mciPF: found?.mciPF, mciPJ: found?.mciPJ };
}

function accountParts({ dependenciaOrigem, numeroContratoOrigem }: Partial<RecoverParams>) {
  if (!dependenciaOrigem) return {};
  const split = (number?: string) => withCheckDigit(number).split('-');
  const [agencia, digitoAgencia] = split(dependenciaOrigem);
  const [conta, digitoConta] = split(numeroContratoOrigem);
  return { agencia, digitoAgencia, conta, digitoConta };
}
