import { pgr } from '../shared/gateway';

/** Whether the customer hands out cash against a Pix, as a shop does with Pix Saque and Pix Troco. */
export const getAgentDrawerInfo = pgr.post<{ pjLogado: boolean }, { indicadorAgenteSaque?: 'S' | 'N' }>(
  'v1/bacen/consultaAgenteSaque',
);
