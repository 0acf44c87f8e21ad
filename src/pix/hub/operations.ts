import { pgr } from '../shared/gateway';

/** Whether the customer is a business that hands out cash (Pix Saque and Pix Troco). */
export const getAgentDrawerInfo = pgr.post<{ pjLogado: boolean }, { indicadorAgenteSaque: 'S' | 'N' }>(
  'v1/bacen/consultaAgenteSaque',
);
