import { homeSystem } from '../../kit/systems';
import type { Locator, SaleProposal, WireQuotation } from '../../property/records';

/** A reason against the renewal. */
interface Refusal {
  /** Undefined if the customer can continue anyway. */
  numeroIdentificadorImpedimento?: number;
  nomeMotivoRecusa: string;
}

/** Creates the quote for a renewal. The insurer takes the property's data from the policy. */
export const includeRenewal = homeSystem.post<
  { numeroApolice: number },
  WireQuotation & { nomePlanoAtual: string; dataFimVigencia: string }
>('v1/renovacao/incluir-cotacao');

export const consultRefusals = homeSystem.post<Locator, Refusal[], { listaRecusa?: Refusal[] }>(
  'v1/renovacao/consultar-recusas',
  {
    read: ({ listaRecusa = [] }) => listaRecusa,
  },
);

export const effectuateRenewal = homeSystem.post<SaleProposal, { numeroProposta?: number }>('v1/renovacao/efetivar', {
  signed: true,
  mayBeEmpty: true,
});
