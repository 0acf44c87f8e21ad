/*
 * Lists the steps for opening a company's account, and starts, finds and describes such
 * applications. Each product is an ordered list of tasks whose conditions read what earlier steps
 * stored in the request: the applicant's file, the passwords and the company's own records.
 * `beginCompany` hands the representative and the company to `begin`, and in the `application`
 * product the last task calls `openCustomer`, which turns the collected data into a customer. The
 * `portal` product covers an application begun at a branch, which `findCompanyRequest` creates
 * when it is first looked up.
 */
import { KovAccountType } from '@/core/accounts';
import type { Company, Solicitation } from '@/onboarding/company/entry/operations';
import { ParameterConstants, TASK_STATE } from '@/onboarding/core/codes';
import { TASKS } from '@/onboarding/core/tasks';
import type { Bank } from '../bank/bank';
import { ANALYSED_CPF, ANALYSIS_TAKES_MS } from './analysis';
import { PHONE_ALONE } from './applicant';
import { benefitPackage } from './card-rows';
import { openCustomer } from './customer';
import { companyDocuments } from './document-rows';
import { fileOf, isPhoneReleased } from './file';
import type { Product } from './products';
import { applicantName, begin, type OpeningRequest, requestsOf, toldName } from './requests';
import { signed } from './signing-rows';
import { returnTask, type TaskRow } from './tasks';

/** The CNPJ of a microentrepreneur. Every other CNPJ is treated as a limited company. */
export const MEI_CNPJ = '22333444000181';
/** An application that was started at a branch and can be continued in the portal. */
export const BRANCH_REQUEST = { cnpj: '33444555000181', cpf: '12345678909' };

interface CompanyFile {
  type?: number;
  isInAnalysis?: boolean;
  /** The company's number at the board of trade. */
  registration?: string;
}

/**
 * Starts out empty, so a reader must expect each field to be undefined until a step has set it.
 */
export const companyFileOf = ({ records }: OpeningRequest) => records<CompanyFile>('company', () => ({}));

const isNewcomer = ({ known }: OpeningRequest) => !known;

const analysis: TaskRow = {
  task: TASKS.COMPANY_ANALYSIS,
  // This condition never holds, so the task gets its DONE state from `approve` and not from data
  // in the request.
  needs: () => false,
  onReach(request, { clock }) {
    const approve = () => void request.states.set(TASKS.COMPANY_ANALYSIS.code, TASK_STATE.DONE);
    companyFileOf(request).isInAnalysis = true;
    // One CPF waits for `ANALYSIS_TAKES_MS` on the bank's clock; for others the task is done
    // before `onReach` returns. `approve` changes only the task's state and leaves `isInAnalysis`
    // true, so that flag alone doesn't tell whether the analysis is still running.
    if (request.applicant.cpf === ANALYSED_CPF) clock.at(new Date(clock.now().getTime() + ANALYSIS_TAKES_MS), approve);
    else approve();
  },
};

const named = (nomeTarefa: string) => () => ({ nomeTarefa });

/**
 * Both products share this code, so they differ only in their tasks. Because `accountType` is set,
 * `openCustomer` also opens an account in the ledger.
 */
const account = { code: ParameterConstants.ONBOARDING_CODE_PJ, name: 'Conta PJ Digital', accountType: KovAccountType.PADRAO };

export const COMPANY_PRODUCTS = {
  application: {
    ...account,
    tasks: [
      { task: TASKS.COMPANY_ENTRY, applies: isNewcomer },
      ...PHONE_ALONE,
      { task: TASKS.REPRESENTATIVE_CONTACT, needs: ({ applicant }) => applicant.email },
      { task: TASKS.PERSONAL_DATA, applies: isNewcomer, fields: [1, 2, 3], needs: (request) => fileOf(request).basic.nomeMae },
      ...companyDocuments,
      analysis,
      benefitPackage,
      { task: TASKS.COMPANY_ACCOUNT },
      { task: TASKS.TERMINAL_PASSWORD, needs: ({ passwords }) => passwords[6] },
      { task: TASKS.COMPANY_KEY, needs: ({ passwords }) => passwords[8] },
      signed(TASKS.COMPANY_CONFIRMATION),
      { task: TASKS.COMPANY_OPENED, onReach: openCustomer },
    ],
  },
  portal: {
    ...account,
    tasks: [
      { task: TASKS.PORTAL_SMS, describe: named('Confirmar o celular'), needs: isPhoneReleased },
      {
        task: TASKS.PORTAL_REGISTRATION,
        describe: named('Registro da empresa'),
        needs: (request) => companyFileOf(request).registration,
      },
      { task: TASKS.PORTAL_CONCLUSION, describe: named('Assinar os documentos'), needs: () => false },
    ],
  },
} satisfies Record<string, Product>;

/** On the real server, the company's name comes from the tax office, too. */
export const beginCompany = (bank: Bank, { cnpj, cpf }: Company, product: Product = COMPANY_PRODUCTS.application) =>
  begin(
    bank,
    product,
    { cpf, name: applicantName(bank, cpf) },
    { cnpj, name: cnpj === MEI_CNPJ ? 'Doces da Joana' : 'Oficina Horizonte Ltda' },
  );

/** Also finds applications whose account has already been opened. */
export function findCompanyRequest(bank: Bank, cnpj: string): OpeningRequest | undefined {
  const found = requestsOf(bank).findLast((request) => request.company?.cnpj === cnpj && !request.isCancelled);
  // Only the branch application is created by a lookup. The next lookup finds it above, unless it
  // has been cancelled: then a new one begins.
  if (found || cnpj !== BRANCH_REQUEST.cnpj) return found;
  const request = beginCompany(bank, BRANCH_REQUEST, COMPANY_PRODUCTS.portal);
  returnTask(request, TASKS.PORTAL_REGISTRATION);
  return request;
}

/**
 * Expects an application with a company, as the company's customer number would otherwise become
 * NaN. The representative's name stays undefined until they are identified. `Number` drops leading
 * zeros: the CPF "01234567890" is sent as 1234567890.
 */
export function describeCompany(request: OpeningRequest): Solicitation {
  const { protocol, applicant, company } = request;
  const representative = { codigoClienteLista: applicant.mci, numeroCpfLista: Number(applicant.cpf) };
  return {
    numeroProtocoloSolicitacaoConta: protocol,
    numeroProtocoloSolicitacaoImagem: protocol,
    codigoNaturezaJuridico: company?.cnpj === MEI_CNPJ ? 2135 : 2062,
    codigoClientePessoaJuridicaTitular: Number(company?.mci),
    listaCpfLista: [{ ...representative, nomeClienteLista: toldName(request) }],
    indicadorTitularidade: 1,
  };
}
