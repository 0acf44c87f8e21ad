import { listRecentPayees, type RecentPayee } from '../operations';

export const recentPayees = (quantidadeLancamento: number) => ({
  queryKey: ['pix recent payees', quantidadeLancamento],
  queryFn: () => listRecentPayees({ quantidadeLancamento }),
});

/** Tells one row from another. */
export const idOf = ({ identificadorBacen, agencia, conta, cpfCnpj }: RecentPayee) =>
  [identificadorBacen, agencia, conta, cpfCnpj].join();
