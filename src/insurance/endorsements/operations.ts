import { policySystem } from '../kit/systems';
import { readTemplate, type Template, type WireScreen } from '../quote/served/template';

/** A policy, as every change names it. */
export interface PolicyKey {
  proposalId: number;
  /** The tab of the central that it stands in: "vida". */
  product: string;
}

/** Every change answers with what the customer reads then. */
export interface Outcome {
  mensagem?: string;
  protocolo?: string | number;
}

export const writeOutcome = ({ mensagem = 'Sua alteração foi feita.', protocolo }: Outcome) =>
  protocolo ? `${mensagem}\nProtocolo ${protocolo}` : mensagem;

/** What can be changed of a policy. `menu` is one of the names of `versions.ts`. */
export const fetchEndorsementMenu = policySystem.get<{ proposalId: number; menu: string }, Template, WireScreen>(
  'v1/endossos/{proposalId}/menu/{menu}',
  { read: readTemplate },
);

interface Periodicity {
  codigo: number;
  descricao: string;
  /** Of one payment. */
  valor: number;
  quantidade: number;
  atual?: boolean;
}

export const listPeriodicities = policySystem.get<{ proposalId: number }, { periodicidades?: Periodicity[] }>(
  'v1/endossos/{proposalId}/periodicidade-pagamento',
);
export const updatePaymentPeriodicity = policySystem.put<
  { proposalId: number; codigoTipoPeriodicidadePagamentoNovo: number },
  Outcome
>('v1/endossos/{proposalId}/periodicidade-pagamento', { signed: true });
