import { type Answered, useAnswer } from '@/core/query';
import { writeNumber } from '@/core/text';
import { KovUser } from '@/core/user';
import { SaldoPontara } from './operations';

const PONTARA = 1;

const findPoints = async () => (await SaldoPontara({ codigoTipoSaldo: PONTARA, codigoCliente: KovUser.mci })).quantidadePonto;

/** The customer's points in the Pontara programme, which can also pay bills and purchases. */
export const usePoints = () => useAnswer(findPoints);

export const writePts = (points: number) => `${writeNumber(points)} pts`;

/** If the number of points is unknown, this must not show zero. */
export function describePoints({ data, error }: Pick<Answered<number>, 'data' | 'error'>) {
  if (data !== undefined) return writePts(data);
  return error ? 'Não disponíveis agora' : 'Carregando…';
}
