import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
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

/** The customer's points of the programme Pontara, the same that pay bills and purchases. Read again whenever the screen shows. */
export function usePoints(navigation: Navigation) {
  const query = useQuery({ queryKey: ['points'], queryFn: findPoints }, queryClient);
  const { refetch } = query;
  useEffect(() => navigation.addListener('focus', () => void refetch({ cancelRefetch: false })), [navigation, refetch]);
  return query;
}

export const writePts = (points: number) => `${points.toLocaleString('pt-BR')} pts`;

/** Never a zero in the place of a balance that isn't known. */
export const describePoints = ({ data, isError }: { data?: number; isError: boolean }) =>
  data === undefined ? (isError ? 'Não disponíveis agora' : 'Carregando…') : writePts(data);
