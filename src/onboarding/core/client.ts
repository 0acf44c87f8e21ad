import { scopedStore } from '@/core/state';
import { onLoginEnd } from '@/core/user';

export type VariantName = 'individual' | 'company' | 'teen' | 'portal';

/** The request that is being worked on. */
export interface OpeningClient {
  variant: VariantName;
  /** The screen on which it began: who goes back from a task comes there. */
  initialRoute: string;
  protocol?: number;
  /** Of the delivery of its documents' pictures. */
  imageProtocol?: number;
  /** The applicant's customer number; in a company's request that of its representative. */
  mci?: number;
  cpf?: string;
  name?: string;
  productCode?: number;
  productTitle?: string;
  student?: boolean;
  ddd?: string;
  phone?: string;
  email?: string;

  mciCompany?: number;
  cnpj?: string;
  legalNature?: number;
  /** `indicadorTitularidade`: which of a company's holders is at the portal. */
  holder?: number | string;

  /** The account of the customer who began it from the menu. */
  agency?: string;
  agencyDigit?: string;
  account?: string;
  accountDigit?: string;
}

const NOBODY: OpeningClient = { variant: 'individual', initialRoute: 'Onboarding' };

// Not the customer's: an applicant who proves their identity logs in half-way, and goes on with the same request.
export const useClient = scopedStore('device', () => NOBODY);

export const KovClientManager = {
  getClient: useClient.getState,
  /** Nothing of the former request stays. */
  begin: (client: OpeningClient) => useClient.setState(client, true),
  /** What arrives after the request was left is dropped. */
  update(fields: Partial<OpeningClient>) {
    if (useClient.getState() !== NOBODY) useClient.setState(fields);
  },
  clear: () => useClient.setState(NOBODY, true),
};

onLoginEnd(KovClientManager.clear);

/** How the server tells of a request that begins or goes on. */
export interface RequestAnswer {
  numeroProtocoloSolicitacaoConta: number;
  numeroProtocoloSolicitacaoImagem?: number;
  codigoCliente: number;
  numeroCpf?: string | number;
  numeroCpfSolicitacao?: string | number;
  nomeClienteSolicitacao?: string;
  /** A request that is under way has an active product, a new one the offered. */
  codigoProdutoAtivo?: number;
  nomeProdutoAtivo?: string;
  codigoProdutoOferta?: number;
  nomeProdutoOferta?: string;
}

/** The bank may give a CPF as a number, without the zeros in front. */
export const wholeCpf = (cpf: string | number) => String(cpf).padStart(11, '0');

export function clientOf(answer: RequestAnswer) {
  const cpf = answer.numeroCpfSolicitacao ?? answer.numeroCpf;
  return {
    protocol: answer.numeroProtocoloSolicitacaoConta,
    imageProtocol: answer.numeroProtocoloSolicitacaoImagem,
    mci: answer.codigoCliente,
    cpf: cpf === undefined ? undefined : wholeCpf(cpf),
    name: answer.nomeClienteSolicitacao,
    productCode: answer.codigoProdutoAtivo ?? answer.codigoProdutoOferta,
    productTitle: answer.nomeProdutoAtivo ?? answer.nomeProdutoOferta,
  };
}
