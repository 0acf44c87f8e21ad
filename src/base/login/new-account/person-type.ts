import { StringUtil } from '@/core/text';
import type { Credentials } from '../flow/credentials';
import type { EndingParams } from '../flow/useEnding';
import { LOGIN_TYPE } from '../operations';
import { accountTypes } from '../screen/account-types';
import { chooseHolder } from './chooseHolder';

/** What "NewAccount" may be opened with. */
export interface NewAccountParams extends EndingParams {
  /** The screen closes in place of going back. */
  presentModal?: boolean;
  /** The kinds of customers that may log in: "pf", "pj", "nc", in any letter case. */
  accountTypesToShow?: string[];
  initialAccountType?: string;
  /** Chosen on an earlier screen. */
  tipoPessoaSelectedOption?: string;
  /** The same as a record, which may bring its own words for the form. */
  accountType?: { value: string; title?: string; description?: string; formHeader?: string };
  formParameters?: { branch?: string; account?: string; holder?: string | number; cpf?: string; enterpriseKey?: string };
  /** Only this account may log in. */
  editingDisabled?: boolean;
}

/** The kinds that are offered, in the order in which they were asked for. */
export const tipoPessoaOptions = (wanted?: string[]) =>
  wanted ? wanted.flatMap((kind) => accountTypes.filter(({ value }) => value === kind.toLowerCase())) : accountTypes;

export function getInitialAccountType(params: NewAccountParams): string {
  const { branch, account, cpf, enterpriseKey } = params.formParameters ?? {};
  const filled = branch || account ? 'pf' : cpf ? 'nc' : enterpriseKey && 'pj';
  return (
    params.tipoPessoaSelectedOption ||
    filled ||
    params.initialAccountType ||
    params.accountType?.value ||
    params.accountTypesToShow?.[0]?.toLowerCase() ||
    'pf'
  );
}

/** What the form says and asks for a kind of customer. */
export function formFor(kind: string, { accountType }: NewAccountParams) {
  const type = accountTypes.find(({ value }) => value === kind) ?? accountTypes[0];
  const { title = type.title, formHeader = type.formHeader } = accountType?.value === kind ? accountType : {};
  return { ...type, title, formHeader };
}

/** What the form names an account by. */
export const fillForm = ({
  branch = '',
  account = '',
  cpf = '',
  enterpriseKey = '',
}: NewAccountParams['formParameters'] = {}) => ({
  dependenciaOrigem: branch,
  numeroContratoOrigem: account,
  cpfNaoCorrentista: cpf,
  chave: enterpriseKey,
  chaveCliente: '',
});

/** Who the filled form stands for. Of several holders the customer says which one, unless only one of them will do. */
export async function readForm(
  kind: string,
  form: ReturnType<typeof fillForm>,
  safeMode?: boolean,
  holder?: string | number,
): Promise<Credentials | undefined> {
  const withoutHyphen = (number: string) => number.replace('-', '');
  switch (kind) {
    case 'pj':
      return { mode: 'PJ', enterpriseKey: form.chave.toUpperCase() };
    case 'nc':
      return { mode: 'NC', cpf: StringUtil.keepOnlyNumbers(form.cpfNaoCorrentista), loginType: LOGIN_TYPE.PASSWORD };
    case 'aai':
      return { mode: 'AAI', chave: form.chaveCliente.toUpperCase() };
    default:
      return chooseHolder(
        { agencia: withoutHyphen(form.dependenciaOrigem), conta: withoutHyphen(form.numeroContratoOrigem) },
        safeMode,
        holder,
      );
  }
}
