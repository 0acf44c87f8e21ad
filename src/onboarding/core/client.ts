import { useContext, useEffect, useRef, useState } from 'react';
import { SightContext } from '@/core/query';
import { scopedStore } from '@/core/state';
import { currentLogin, onLoginEnd } from '@/core/user';

export type VariantName = 'individual' | 'company' | 'youth' | 'portal';

/** The request that the applicant is currently working on. */
export interface OpeningClient {
  variant: VariantName;
  /** The screen where the request began. Going back from a task leads there. */
  initialRoute: string;
  protocol?: number;
  /** The number under which the pictures of the documents are sent. */
  imageProtocol?: number;
  /** The applicant's customer number. For companies, it is the representative's. */
  mci?: number;
  cpf?: string;
  name?: string;
  /** For companies, it is the code of their legal nature. */
  productCode?: number;
  productTitle?: string;
  student?: boolean;
  ddd?: string;
  phone?: string;
  email?: string;

  mciCompany?: number;
  cnpj?: string;
  /** The pilot for companies has the same steps, an additional screen for microentrepreneurs and some different labels. */
  isPilot?: boolean;
  /** `indicadorTitularidade`: which of the company's holders is using the portal. */
  holder?: number | string;

  /** The account of a customer who started the request from the menu. */
  agency?: string;
  agencyDigit?: string;
  account?: string;
  accountDigit?: string;
}

/** `visit` tells this request apart from others that are opened on top of it. */
interface Current {
  client: OpeningClient;
  visit?: object;
}

const NOBODY: Current = { client: { variant: 'individual', initialRoute: 'Onboarding' } };

// Stored for the phone, not the customer, because some applicants log in during the request to prove their identity, and then
// continue with it.
const useCurrent = scopedStore('device', () => NOBODY);

export const KovClientManager = {
  getClient: () => useCurrent.getState().client,
  /** Replaces all data of the previous request. */
  begin: (client: OpeningClient) => useCurrent.setState({ client, visit: {} }, true),
  /** Ignores answers that arrive after the applicant has left the request. */
  update(fields: Partial<OpeningClient>) {
    const { client, visit } = useCurrent.getState();
    if (visit) useCurrent.setState({ client: { ...client, ...fields } });
  },
  /** For an answer that may only arrive when another request has become the current one. */
  async updateWith(answer: Promise<Partial<OpeningClient>>) {
    const { visit } = useCurrent.getState();
    const fields = await answer;
    if (useCurrent.getState().visit === visit) KovClientManager.update(fields);
  },
  clear: () => useCurrent.setState(NOBODY, true),
};

onLoginEnd(KovClientManager.clear);

/**
 * The request that a screen belongs to. A message or the chat can open another request on top of it, for example a child's. When the
 * customer comes back, this one is the current one again.
 */
export function useOwnClient(): OpeningClient {
  const current = useCurrent();
  const isInSight = useContext(SightContext);
  const [login] = useState(currentLogin);
  const own = useRef(current);
  // The data are deleted shortly before the screens close, so keep the last ones.
  if (own.current.visit === current.visit) own.current = current;
  useEffect(() => {
    const { visit } = own.current;
    if (visit && visit !== current.visit && isInSight() && !login.isOver) useCurrent.setState(own.current, true);
  });
  return own.current.client;
}

/**
 * For screens that stay below all others of a request. When such a screen closes, the customer has left the request, unless
 * another screen has taken its place, or another request has begun on top. Returns the function that begins a request here.
 */
export function useFirstScreen(initialRoute: string) {
  const begun = useRef<object>(undefined);
  useEffect(
    () => () => {
      const { client, visit } = useCurrent.getState();
      const isOwn = !begun.current || begun.current === visit;
      if (isOwn && client.initialRoute === initialRoute) KovClientManager.clear();
    },
    [initialRoute],
  );
  return (client: Omit<OpeningClient, 'initialRoute'>) => {
    KovClientManager.begin({ ...client, initialRoute });
    begun.current = useCurrent.getState().visit;
  };
}

/** The server's answer about a new or existing request. */
export interface RequestAnswer {
  numeroProtocoloSolicitacaoConta: number;
  numeroProtocoloSolicitacaoImagem?: number;
  codigoCliente: number;
  numeroCpf?: string;
  numeroCpfSolicitacao?: string;
  nomeClienteSolicitacao?: string;
  /** The active product is that of an existing request, the offered product that of a new one. */
  codigoProdutoAtivo?: number;
  nomeProdutoAtivo?: string;
  codigoProdutoOferta?: number;
  nomeProdutoOferta?: string;
}

/** Adds the leading zeros that are lost when the bank sends a CPF as a number. */
export const wholeCpf = (cpf: string | number) => String(cpf).padStart(11, '0');

export const clientOf = (answer: RequestAnswer) => ({
  protocol: answer.numeroProtocoloSolicitacaoConta,
  imageProtocol: answer.numeroProtocoloSolicitacaoImagem,
  mci: answer.codigoCliente,
  cpf: answer.numeroCpfSolicitacao ?? answer.numeroCpf,
  name: answer.nomeClienteSolicitacao,
  productCode: answer.codigoProdutoAtivo ?? answer.codigoProdutoOferta,
  productTitle: answer.nomeProdutoAtivo ?? answer.nomeProdutoOferta,
});
