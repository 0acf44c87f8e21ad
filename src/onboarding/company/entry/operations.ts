import { mayFindNothing } from '@/core/request';
import { withCaptcha } from '../../core/captcha';
import { opening } from '../../core/operations';

export interface Company {
  /** Digits only. */
  cnpj: string;
  /** The representative's CPF. */
  cpf: string;
}

export const validateCnpjCpf = opening.post<{
  numeroCadastroNacPessoasJuridicasCadastroSecretariaReceitaFederal: string;
  quantidadeRepresentante: 1;
  quantidadeContaMultipla: 0;
  listaCpfEmail: { cpfTitular: string; email: '' }[];
}>('v1/pj/validar-cnpj-cpf', { ...withCaptcha, ...mayFindNothing });

export const validateCompany = ({ cnpj, cpf }: Company) =>
  validateCnpjCpf({
    numeroCadastroNacPessoasJuridicasCadastroSecretariaReceitaFederal: cnpj,
    quantidadeRepresentante: 1,
    quantidadeContaMultipla: 0,
    listaCpfEmail: [{ cpfTitular: cpf, email: '' }],
  });

export interface Solicitation {
  numeroProtocoloSolicitacaoConta: number;
  numeroProtocoloSolicitacaoImagem: number;
  codigoNaturezaJuridico: number;
  codigoClientePessoaJuridicaTitular: number;
  /** The representative comes first. Customers have no name until they have proved who they are. */
  listaCpfLista: { codigoClienteLista: number; numeroCpfLista: number; nomeClienteLista?: string }[];
  indicadorTitularidade: number;
}

export const NO_REQUEST = 'Não foi possível obter o pedido da empresa. Tente novamente.';

/** Creates a request, or returns the existing one. */
export const openSolicitation = opening.post<Company, Solicitation>('v1/pj/solicitacao/iniciar', { empty: NO_REQUEST });

export interface RegistrationOption {
  indicadorEnquadramentoMicroempreendedorIndividual: string;
}

export const findMeiOptions = opening.post<
  { numeroProtocoloSolicitacaoConta?: number; numeroSequencialOpcao: 1 },
  { listaSequencial?: RegistrationOption[] }
>('v1/pj/enquadramento/consultar');

export const confirmCompanyType = opening.post<{ numeroProtocoloSolicitacaoConta?: number; codigoTipoEmpresa: number }>(
  'v1/pj/enquadramento/confirmar',
  { changes: 'draft' },
);
