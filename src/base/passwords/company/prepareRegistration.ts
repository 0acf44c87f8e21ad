import { executeGetUserData } from '@/base/login';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { KovError } from '@/core/errors';
import { KovRNPlatform, KovRNUtils } from '@/core/shell';
import { StringUtil } from '@/core/text';
import { startAccountChallenge } from '../client';
import { executeGetPhoneNumbers } from '../operations';

/** What the login knows of a company's user who needs a new password. */
export interface RecoverParams {
  /** Which password. */
  type: string;
  enterpriseKey?: string;
  nickname?: string;
  /** The account whose password it is. */
  dependenciaOrigem?: string;
  numeroContratoOrigem?: string;
}

/** What "RegisterPasswordPJLastDigits" is opened with. */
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

/** How the bank counts phones. */
const deviceTypes = { ios: 3, android: 9 };

const NO_PHONE = 'Não há celular cadastrado para esta chave. Cadastre um na sua agência para criar a senha pelo aplicativo.';

/** Finds out all that the registration of a company user's password needs. */
export async function prepareRegistration(params: RecoverParams & { enterpriseKey: string }): Promise<RegistrationParams> {
  const { type, enterpriseKey } = params;
  const deviceType = deviceTypes[KovRNPlatform.getPlatform()];
  const { idDispositivo: deviceId } = await KovRNUtils.getNicknameAndDeviceId();
  const { quantidadeRegistro } = await executeGetPhoneNumbers({
    textoChavePessoaJuridica: enterpriseKey,
    codigoTipoEquipamento: deviceType,
    codigoEquipamentoAutorizado: deviceId,
  });
  if (!quantidadeRegistro) throw new KovError(NO_PHONE);
  const { idSessaoAvaliacao: idSession, nomeCliente } = await startAccountChallenge({ mode: 'PJ', enterpriseKey });
  const numbers = await findCustomerNumbers(enterpriseKey);
  const nickname = params.nickname ?? nomeCliente;
  return { type, enterpriseKey, nickname, idSession, deviceId, deviceType, ...numbers, ...accountParts(params) };
}

/** The phone may know them already. */
async function findCustomerNumbers(enterpriseKey: string) {
  const known = accounts.getAccountByEnterpriseKey(enterpriseKey)?.accountPJ;
  const { mciPF, mciPJ } = known ?? (await executeGetUserData({ textoChavePessoaJuridica: enterpriseKey }));
  return { mciPF, mciPJ };
}

function accountParts({ dependenciaOrigem, numeroContratoOrigem }: Partial<RecoverParams>) {
  if (!dependenciaOrigem) return {};
  const split = (number?: string) => StringUtil.adjustBranchOrAccountDigitVerifier(number).split('-');
  const [agencia, digitoAgencia] = split(dependenciaOrigem);
  const [conta, digitoConta] = split(numeroContratoOrigem);
  return { agencia, digitoAgencia, conta, digitoConta };
}
