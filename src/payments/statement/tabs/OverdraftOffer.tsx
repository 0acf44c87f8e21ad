/*
 * Chooses at most one button from the statement record and the customer's rights: a contract
 * offer, an instalment offer or nothing. Both buttons leave for another screen through
 * KovRNRenderer.
 */
import { KovRNRenderer } from '@/core/shell';
import { KovUser } from '@/core/user';
import { KovButton } from '@/ui-kit/basics/KovButton';
import type { StatementRecord } from '../record/types';

const contract = {
  title: 'Você pode ter Cheque Especial. Contrate aqui',
  onPress: () => KovRNRenderer.execute('tela/ChequeEspecialAdesao/entrada', {}),
};
const payInInstalments = {
  title: 'PARCELE SEU SALDO',
  onPress: () => KovRNRenderer.execute('tela/SolucaoDeDividas/entrada?codigoTipoOferta=2', undefined),
};

function offerFor({ chequeEspecial, outrosValores = [] }: StatementRecord) {
  if (!KovUser.mayHaveOverdraft() || !chequeEspecial) return undefined;
  // An empty list and a missing one differ: empty leads to the contract offer, while missing has
  // already ended in no offer above.
  if (chequeEspecial.length === 0) return contract;
  // Both parts must match in the same line, including the two leading spaces of the text. A value
  // without "D" doesn't count.
  const isInUse = outrosValores.some(({ texto, valor }) => texto.startsWith('  - Limite Utilizado') && valor.includes('D'));
  return isInUse ? payInInstalments : undefined;
}

/** Offers an overdraft to customers without one, and a way out to those who use theirs. */
export function OverdraftOffer({ record }: { record: StatementRecord }) {
  const offer = offerFor(record);
  return offer ? <KovButton full large transparentSecondary {...offer} /> : null;
}
