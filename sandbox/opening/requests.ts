import type { Bank } from '../bank/bank';
import type { Customer } from '../bank/customers';
import { createRecords, type Records } from '../bank/records';
import { refuse } from '../bank/requests/refuse';
import type { Product } from './products';

export interface Applicant {
  cpf: string;
  name: string;
  mci: number;
  /** Area code and number, digits only. */
  phone?: string;
  email?: string;
  /** "31.12.1990" */
  birthDate?: string;
  isStudent?: boolean;
}

/** A request to open an account. What the steps send is written here; the customer is made of it at the end. */
export interface OpeningRequest {
  protocol: number;
  product: Product;
  /** In a company's request its representative. */
  applicant: Applicant;
  company?: { cnpj: string; name: string; mci: number; key: string };
  /** The adult who answers for a teenager. */
  guardian?: Customer;
  /** Whom the teenager has asked to. */
  guardianCpf?: string;
  /** Set aside from the start, because the passwords are made for it. */
  account: { branch: string; number: string };
  /** By their length. */
  passwords: { 8?: string; 6?: string; 4?: string };
  /** The card that was chosen; its limit in cents. */
  card?: { name: string; limit: number; dueDay?: number };
  features: Set<number>;
  /** By task code. A task that isn't here is pending. */
  states: Map<number, number>;
  /** The applicant came back to it. */
  isResumed: boolean;
  isCancelled: boolean;
  /** Who the applicant was to the bank before, if anybody. */
  known?: Customer;
  /** Once the account is open. */
  customer?: Customer;
  /** What a step keeps for itself. */
  records: Records;
}

export const requestsOf = (bank: Bank) => bank.records<OpeningRequest[]>('account openings', () => []);

/** A person's request is over once they have seen how it ended. One without tasks is another journey's business. */
const isOpen = ({ isCancelled, customer, company, product, states }: OpeningRequest) =>
  product.tasks.length > 0 &&
  !isCancelled &&
  !(customer && (company || states.has(product.tasks[product.tasks.length - 1].task.code)));

/** The requests under way of this CPF or CNPJ, the latest last. */
export const allOpen = (bank: Bank, document: string | number) =>
  requestsOf(bank).filter((each) => isOpen(each) && Number(each.company?.cnpj ?? each.applicant.cpf) === Number(document));

export const findOpen = (bank: Bank, document: string | number) => allOpen(bank, document).at(-1);

/** A company gets its customer number and its key here. */
export function begin(bank: Bank, product: Product, person: Omit<Applicant, 'mci'>, company?: { cnpj: string; name: string }) {
  const count = requestsOf(bank).length + 1;
  const known = Object.values(bank.customers).find(({ document }) => document === person.cpf);
  const former = requestsOf(bank).find(({ applicant }) => applicant.cpf === person.cpf)?.applicant;
  const request: OpeningRequest = {
    protocol: 20_261_000 + count,
    product,
    applicant: { ...person, mci: Number(known?.mci ?? former?.mci ?? 710_000_000 + count), name: known?.name ?? person.name },
    company: company && { ...company, mci: 720_000_000 + count, key: `KE${200_000 + count}` },
    account: { branch: '1234-5', number: `${70_000 + count}-${count % 10}` },
    passwords: {},
    features: new Set(),
    states: new Map(),
    isResumed: false,
    isCancelled: false,
    known,
    records: createRecords(),
  };
  requestsOf(bank).push(request);
  return request;
}

// The services call the same thing by many names.
const PROTOCOL = /^(numeroProtocolo(SolicitacaoConta|Solicitacao|AberturaConta|Produto|Entrega)?|codigoProtocoloOnboarding)$/;
const PERSON = /^(codigoCliente(Operador|Consultar|Representante)?|mci|mciPF)$/;

/** The request that a body speaks of: by its protocol, or else by the applicant's or the company's customer number. */
export function requestOf({ bank, body }: { bank: Bank; body: unknown }): OpeningRequest {
  const given = (name: RegExp) => Object.entries(body ?? {}).flatMap(([key, value]) => (name.test(key) && Number(value)) || []);
  const [protocols, people] = [given(PROTOCOL), given(PERSON)];
  const request = requestsOf(bank).findLast(({ protocol, applicant, company }) =>
    protocols.length > 0 ? protocols.includes(protocol) : people.some((mci) => mci === applicant.mci || mci === company?.mci),
  );
  if (!request) throw refuse(404, 'Pedido não encontrado');
  if (request.isCancelled) throw refuse(422, 'Este pedido foi cancelado');
  return request;
}

export function cancel(request: OpeningRequest): void {
  if (request.customer) throw refuse(422, 'A conta deste pedido já foi aberta');
  request.isCancelled = true;
}

/** What the application makes its record of. The documents' pictures travel under the same number. */
export const describe = ({ protocol, applicant, product }: OpeningRequest) => ({
  numeroProtocoloSolicitacaoConta: protocol,
  numeroProtocoloSolicitacaoImagem: protocol,
  codigoCliente: applicant.mci,
  numeroCpfSolicitacao: applicant.cpf,
  nomeClienteSolicitacao: applicant.name,
  codigoProdutoOferta: product.code,
  nomeProdutoOferta: product.name,
});
