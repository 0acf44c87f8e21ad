import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { KovUser } from '@/core/user';
import { reported } from '../shared/reported';
import { SaldoPontara } from './operations';

const PONTARA = 1;

/** Fails if the number is missing, because it mustn't be shown as zero. */
async function findPoints(): Promise<number> {
  const { quantidadePonto } = await reported(SaldoPontara, { codigoTipoSaldo: PONTARA, codigoCliente: KovUser.mci });
  if (quantidadePonto === undefined) throw new KovError('Seus pontos estão indisponíveis no momento.');
  return quantidadePonto;
}

/**
 * The customer's points in the Pontara programme, which can also pay bills and purchases. Reloads each time the screen appears.
 */
export function usePoints(navigation: Navigation) {
  const query = useQuery({ queryKey: ['points'], queryFn: findPoints }, queryClient);
  const { refetch } = query;
  useEffect(() => navigation.addListener('focus', () => void refetch({ cancelRefetch: false })), [navigation, refetch]);
  return query;
}

export const writePts = (points: number) => `${points.toLocaleString('pt-BR')} pts`;

/** If the number of points is unknown, this must not show zero. */
export const describePoints = ({ data, isError }: { data?: number; isError: boolean }) =>
  data === undefined ? (isError ? 'Não disponíveis agora' : 'Carregando…') : writePts(data);
