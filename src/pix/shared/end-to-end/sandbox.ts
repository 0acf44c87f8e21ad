import { ANY, type Answer, answer, type Bank } from '@/sandbox';
import { newIdentifier } from '../sandbox';
import { getBacenCode, getBacenCodeV2, getScheduleBacenCode } from './operations';

const reserve = ({ bank }: { bank: Bank }) => ({ identificadorBacen: newIdentifier(bank) });
const day = { pjLogado: ANY, dataAgendamento: ANY, horarioAgendamento: ANY };

export const answers: Answer[] = [
  answer(getBacenCode, reserve, { fields: { pjLogado: ANY, tipoPagDevolucao: ANY } }),
  answer(getScheduleBacenCode, reserve, { fields: { ...day, cpfCnpjPagador: ANY } }),
  answer(getBacenCodeV2, reserve, { fields: { ...day, tipoPagamentoGeracaoEndToEnd: ANY } }),
];
