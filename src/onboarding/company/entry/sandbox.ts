import { ANY, answerAnyone, type Bank, type MenuEntry, openings, refuse } from '@/sandbox';
import { TASKS } from '../../core/tasks';
import { type Company, confirmCompanyType, findMeiOptions, openSolicitation, validateCnpjCpf } from './operations';

type Request = ReturnType<typeof openings.beginCompany>;

/** So far, somebody has only typed a CNPJ and a CPF, which anyone can do, and also by mistake. */
const isOnlyTyped = ({ states }: Request) => [...states.keys()].every((code) => code === TASKS.COMPANY_ENTRY.code);

function findRequest(bank: Bank, { cnpj, cpf }: Company): Request | undefined {
  const request = openings.findCompanyRequest(bank, cnpj);
  if (!request || request.applicant.cpf === cpf) return request;
  if (!isOnlyTyped(request)) throw refuse(422, 'Este CPF não representa a empresa no pedido');
  request.isCancelled = true;
  return undefined;
}

function check(bank: Bank, company: Company) {
  const { cnpj } = company;
  const request = findRequest(bank, company);
  if (!request && bank.findCustomer(cnpj)) {
    throw refuse(422, 'Esta empresa já tem conta no Kov', { providencia: 'Entre com a chave da empresa.' });
  }
  return request;
}

export const answers = [
  answerAnyone(
    validateCnpjCpf,
    ({ bank, body }) => {
      const cnpj = body.numeroCadastroNacPessoasJuridicasCadastroSecretariaReceitaFederal;
      check(bank, { cnpj, cpf: body.listaCpfEmail[0].cpfTitular });
    },
    { fields: { quantidadeRepresentante: 1, quantidadeContaMultipla: 0, listaCpfEmail: ANY } },
  ),
  answerAnyone(openSolicitation, ({ bank, body, session }) => {
    const request = check(bank, body) ?? openings.beginCompany(bank, body);
    if (request.product === openings.COMPANY_PRODUCTS.portal) {
      throw refuse(422, 'Este pedido foi feito na agência', { providencia: 'Continue em "Pedido feito na agência".' });
    }
    // Otherwise, whoever knows the CNPJ and the CPF would also learn the company's key.
    if (request.customer) throw refuse(422, 'Este pedido já foi concluído');
    openings.admit(request, session);
    return openings.describeCompany(request);
  }),
  answerAnyone(
    findMeiOptions,
    (visit) => {
      const isMei = openings.earlyRequestOf(visit).company?.cnpj === openings.MEI_CNPJ;
      return { listaSequencial: [{ indicadorEnquadramentoMicroempreendedorIndividual: isMei ? 'S' : 'N' }] };
    },
    { fields: { numeroSequencialOpcao: 1 } },
  ),
  answerAnyone(
    confirmCompanyType,
    (visit) => void Object.assign(openings.companyFileOf(openings.earlyRequestOf(visit)), { type: visit.body.codigoTipoEmpresa }),
    { fields: { codigoTipoEmpresa: ANY } },
  ),
];

export const menu: MenuEntry[] = [
  {
    group: 'Serviços',
    text: 'Conta para sua empresa',
    description: 'Abrir uma conta pessoa jurídica',
    screen: 'WelcomePJ',
    kinds: ['PF'],
  },
];
