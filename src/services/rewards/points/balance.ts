import { useQuery } from '@tanstack/react-query';
import { KovError } from '@/core/errors';
import { queryClient } from '@/core/query';
import { KovUser } from '@/core/user';
import { reported } from '../shared/reported';
import { SaldoPontara } from './operations';

const PONTARA = 1;

/** A balance that the bank didn't tell is no zero. */
async function findPoints(): Promise<number> {
  const { quantidadePonto } = await reported(SaldoPontara, { codigoTipoSaldo: PONTARA, codigoCliente: KovUser.mci });
  if (quantidadePonto === undefined) throw new KovError('Seus pontos estão indisponíveis no momento.');
  return quantidadePonto;
}

/** The customer's points of the programme Pontara, the same that pay bills and purchases. */
export const usePoints = () => useQuery({ queryKey: ['points'], queryFn: findPoints }, queryClient);
