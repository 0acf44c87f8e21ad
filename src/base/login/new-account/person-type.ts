import type { TargetAccount } from '@/core/records';
import { onlyDigits } from '@/core/text';
import type { Credentials } from '../flow/credentials';
import type { EndingParams } from '../flow/useEnding';
import { LOGIN_TYPE } from '../operations';
import { accountTypes } from '../screen/account-types';
import { chooseHolder } from './chooseHolder';

/** Parameters of the screen "NewAccount". */
export interface NewAccountParams extends EndingParams {
  /** Shows a cross instead of an arrow. */
  presentModal?: boolean;
  /** Kinds of customers that can log in: "pf", "pj" or "nc", in upper or lower case. */
  accountTypesToShow?: string[];
  initialAccountType?: string;
  /** The kind that was chosen on a previous screen. */
  tipoPessoaSelectedOption?: string;
  /** The chosen kind as a record, optionally with different texts for the form. */
  accountType?: { value: string; title?: string; description?: string; formHeader?: string };
  formParameters?: { branch?: string; account?: string } & Pick<
    TargetAccount,
    'holder' | 'cpf' | 'enterpriseKey' | 'chaveCliente'
  >;
  /** Only the given account can log in. */
  editingDisabled?: boolean;
}

/** The kinds to choose from, in the requested order. */
export const tipoPessoaOptions = (wanted?: string[]) =>
  wanted ? wanted.flatMap((kind) => accountTypes.filter(({ value }) => value === kind.toLowerCase())) : accountTypes;

export function getInitialAccountType(params: NewAccountParams): string {
  const { branch, account, cpf, enterpriseKey, chaveCliente } = params.formParameters ?? {};
  const filled = branch || account ? 'pf' : cpf ? 'nc' : enterpriseKey ? 'pj' : chaveCliente && 'aai';
  return (
    params.tipoPessoaSelectedOption ||
    filled ||
    params.initialAccountType ||
    params.accountType?.value ||
    params.accountTypesToShow?.[0]?.toLowerCase() ||
    'pf'
  );
}

/** Texts and fields for this kind of customer. */
export function formFor(kind: string, { accountType }: NewAccountParams) {
  const type = accountTypes.find(({ value }) => value === kind) ?? accountTypes[0];
  const { title = type.title, formHeader = type.formHeader } = accountType?.value === kind ? accountType : {};
  return { ...type, title, formHeader };
}

/** The form's fields, filled with the given account. */
export const fillForm = ({
  branch = '',
  account = '',
  cpf = '',
  enterpriseKey = '',
  chaveCliente = '',
}: NewAccountParams['formParameters'] = {}) => ({
  dependenciaOrigem: branch,
  numeroContratoOrigem: account,
  cpfNaoCorrentista: cpf,
  chave: enterpriseKey,
  chaveCliente,
});

/** Converts the form to credentials. If the account has several holders, the customer has to choose one. */
export async function readForm(
  kind: string,
  form: ReturnType<typeof fillForm>,
  safeMode?: boolean,
  holder?: string | number,
): Promise<Credentials | undefined> {
  switch (kind) {
    case 'pj':
      return { mode: 'PJ', enterpriseKey: form.chave.trim().toUpperCase() };
    case 'nc':
      return { mode: 'NC', cpf: onlyDigits(form.cpfNaoCorrentista), loginType: LOGIN_TYPE.PASSWORD };
    case 'aai':
      return { mode: 'AAI', chave: form.chaveCliente.trim().toUpperCase() };
    default:
      return chooseHolder({ agencia: form.dependenciaOrigem, conta: form.numeroContratoOrigem }, safeMode, holder);
  }
}
