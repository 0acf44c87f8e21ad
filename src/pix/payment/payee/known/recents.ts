/*
 * Loads recent recipients from the service that fits the profile and builds a row identifier for
 * them.
 */
import { pixProfile } from '../../../shared/profile';
import { listRecentPayees, listRecentPayeesOlder, type RecentPayee } from '../operations';

/**
 * The profile is read on each call, so the choice isn't fixed when the module loads.
 */
export const loadRecentPayees = (quantidadeLancamento: number) =>
  (pixProfile().hasOlderServices ? listRecentPayeesOlder : listRecentPayees)({ quantidadeLancamento });

/** Identifies a row. */
export const idOf = ({ identificadorBacen, agencia, conta, tipoConta, variacaoPoupanca, cpfCnpj }: RecentPayee) =>
  [identificadorBacen, agencia, conta, tipoConta, variacaoPoupanca, cpfCnpj].join();
