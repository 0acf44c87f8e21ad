import { homeSystem } from '../../kit/systems';
import { checked } from '../../quotation/operations';
import type { Locator, SaleProposal, WireQuotation } from '../../quotation/records';

/** What speaks against a renewal. */
export interface Refusal {
  /** Absent: the customer decides. */
  numeroIdentificadorImpedimento?: number;
  nomeMotivoRecusa: string;
}

/** Opens the quotation of a renewal. The insurer knows the property from the policy. */
export const includeRenewal = homeSystem.post<
  { numeroApolice: number },
  WireQuotation & { nomePlanoAtual: string; dataFimVigencia: string }
>('v1/renovacao/incluir-cotacao', { read: checked });

export const consultRefusals = homeSystem.post<Locator, Refusal[], { listaRecusa?: Refusal[] }>(
  'v1/renovacao/consultar-recusas',
  { read: (answer) => checked(answer).listaRecusa ?? [] },
);

export const effectuateRenewal = homeSystem.post<SaleProposal, { numeroProposta: number }>('v1/renovacao/efetivar', {
  signed: true,
  read: checked,
});
