import { policySystem } from '../kit/systems';
import { readTemplate, type Template, type WireScreen } from '../quote/served/template';

/** Identifies a policy in requests. */
export interface PolicyKey {
  proposalId: number;
  /** The tab in the insurance centre, for example "vida". */
  product: string;
}

/** The message for the customer after a change. The insurer can also confirm it without one. */
export interface Outcome {
  mensagem?: string;
  protocolo?: number;
}

export const writeOutcome = ({ mensagem = 'Sua alteração foi feita.', protocolo }: Outcome) =>
  protocolo ? `${mensagem}\nProtocolo ${protocolo}` : mensagem;

/** Declares a change to a policy that the customer signs. */
export const changePolicy = <Q>(path: string) => policySystem.put<Q, Outcome>(path, { signed: true, mayBeEmpty: true });

/** The possible changes to a policy. `menu` is one of the names in `versions.ts`. */
export const fetchEndorsementMenu = policySystem.get<{ proposalId: number; menu: string }, Template, WireScreen>(
  'v1/endossos/{proposalId}/menu/{menu}',
  { read: readTemplate },
);

interface Periodicity {
  codigo: number;
  descricao: string;
  /** The amount of one payment. */
  valor: number;
  quantidade: number;
  /** The day of the first payment, "DD/MM/YYYY". */
  dataProximaParcela: string;
  atual: boolean;
}

export const listPeriodicities = policySystem.get<{ proposalId: number }, { periodicidades?: Periodicity[] }>(
  'v1/endossos/{proposalId}/periodicidade-pagamento',
);
export const updatePaymentPeriodicity = changePolicy<{ proposalId: number; codigoTipoPeriodicidadePagamentoNovo: number }>(
  'v1/endossos/{proposalId}/periodicidade-pagamento',
);
