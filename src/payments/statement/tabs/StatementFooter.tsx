/*
 * Lays out what follows the entries: a link to future entries, blocked values, investments, a
 * button for additional information and then the caller's own buttons. Each part depends on its
 * own field of the record.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { CardRows } from '@/journeys/pages/CardRows';
import { KovButton } from '@/ui-kit/basics/KovButton';
import { FutureCentralLink } from '../detail/FutureCentralLink';
import { EntryRow } from '../list/EntryRow';
import { centsOf } from '../record/entry';
import type { BlockedLine, StatementRecord } from '../record/types';

interface Props {
  record: StatementRecord;
  navigation: Navigation;
  /** Additional buttons. */
  children?: ReactNode;
}

/**
 * A missing list gives undefined instead of rows. beforeValue only changes what is spoken:
 * "Bloqueio" and "10,00" with ", Valor: " are read as "Bloqueio, Valor: 10,00". Empty history
 * texts are dropped before joining, so no stray separator appears.
 */
const rowsOf = (lines: BlockedLine[] | undefined, beforeValue: string) =>
  lines?.map(({ texto, valor, textoHistorico, textoSubHistorico }) => (
    <EntryRow
      key={texto + valor}
      title={texto}
      spoken={texto + beforeValue + valor}
      note={[textoHistorico, textoSubHistorico].filter(Boolean).join(' · ')}
      cents={centsOf(valor)}
    />
  ));

/** Everything in a statement besides its entries. */
export function StatementFooter({ record, navigation, children }: Props) {
  // The conditions end in null because a bare length of 0 would be rendered as a number, which
  // React Native doesn't allow outside a Text.
  return (
    <View style={column}>
      {record.lancamentosFuturosV3?.length ? <FutureCentralLink navigation={navigation} /> : null}
      <CardRows title="Valores bloqueados">{rowsOf(record.valoresBloqueados, ', Valor: ')}</CardRows>
      <CardRows title="Aplicações financeiras">{rowsOf(record.aplicacoesFinanceiras, ' ')}</CardRows>
      {record.outrosValores?.length ? (
        <KovButton
          full
          large
          transparentSecondary
          title="INFORMAÇÕES ADICIONAIS"
          accessibilityLabel="Informações adicionais"
          onPress={() => navigation.navigate('AccountStatementAditionalInfo', { currentAccountStatementData: record })}
        />
      ) : null}
      {children}
    </View>
  );
}

const column = { gap: 12, marginTop: 12 };
