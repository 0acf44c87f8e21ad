/*
 * Presents the unpaid instalments as a list in which a run of rows, counted from the top, can be
 * selected. The order and the length of that run are the only state; the instalments, the total
 * and the button's label are derived from them at each render. The screens that use it supply the
 * data and the row design, and receive the finished selection through onPick.
 */
import { type ReactElement, useState } from 'react';
import { View } from 'react-native';
import { writeMoney } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { SectionCards } from '@/journeys/lists/SectionCards';
import { Loaded } from '@/journeys/pages/Loaded';
import { WaitingNote } from '@/journeys/pendencies/WaitingNote';
import type { Repayment } from '../draft';
import type { LoanExtract, Parcel } from '../operations';
import { listedIn, type Picked, pickedOf, selectRun } from './run';

interface Props {
  draft: Repayment;
  /**
   * Only these three members are needed, so a caller can pass a changed copy of its query, for
   * instance with the error removed.
   */
  query: { data: LoanExtract | undefined; error: Error | null; refetch(): unknown };
  /** The button's label, which describes what happens to the chosen instalments. */
  action: string;
  /** Without `mark`, the instalment can't be selected. */
  renderRow(parcel: Parcel, count: number, mark?: { isChecked: boolean; onPress(): void }): ReactElement;
  onPick(picked: Picked): void;
  onClose?(): void;
}

const ORDERS = [
  { id: 'A', label: 'Próximas' },
  { id: 'D', label: 'Últimas' },
];

/** The unpaid instalments of a loan. The customer can select several in a row. */
export function InstalmentChoice({ draft, query, action, renderRow, onPick, onClose }: Props) {
  // Switching the order sets the length back to 0, because the same length would then stand for
  // instalments at the other end of the loan.
  const [{ order, length }, setRun] = useState({ order: draft.codeOrder, length: 0 });
  const open = query.data?.listaParcela ?? [];
  const listed = listedIn(order, open);
  // A limit above the number of open instalments has no effect: with a limit of 5 and 3 open, 3
  // are payable. Until the data arrives this is 0, which also hides the button.
  const payable = Math.min(draft.parcelasPagaveis ?? open.length, open.length);
  // The stored length is capped again here, since a reload can return fewer instalments than were
  // selected before.
  const picked = pickedOf(order, open, Math.min(length, payable));
  const count = picked.parcels.length;
  const allChecked = count === payable;
  const pick = (rows: number) => setRun({ order, length: rows });

  // Selects only as far as the payable limit, not the whole list. The action is offered from two
  // payable rows on.
  const all = { label: allChecked ? 'Desmarcar todas' : 'Marcar todas', onPress: () => pick(allChecked ? 0 : payable) };
  const header = (
    <View style={{ paddingTop: 12, gap: 12 }}>
      <WaitingNote about={draft.numberOperation} />
      <Paragraph>Quanto mais cedo você paga uma parcela, menos juros ela tem.</Paragraph>
      {draft.allowsLastFirst && (
        <SelectButtons
          accessibilityLabel="Por quais parcelas começar"
          options={ORDERS}
          checkedIds={new Set([order])}
          onSelect={(ids) => setRun({ order: ids.has('D') ? 'D' : 'A', length: 0 })}
        />
      )}
    </View>
  );
  const label = count ? `${action} · ${writeMoney(picked.amount)}` : 'Marque as parcelas';
  return (
    <ListScreen
      header={<NavbarHeader title="Pagar parcelas" onClose={onClose} />}
      footer={payable > 0 && <Button label={label} disabled={!count} onPress={() => onPick(picked)} />}
    >
      <Loaded query={query} listIn={() => open} empty={{ iconName: 'check-circle', title: 'Não há parcelas em aberto' }}>
        {({ quantidadePlacaContrato }) => (
          <SectionCards
            header={header}
            sections={[{ key: 'open', title: 'Em aberto', data: listed, action: payable > 1 ? all : undefined }]}
            keyExtractor={({ numeroParcela }) => String(numeroParcela)}
            renderRow={(parcel) => {
              // The lookup compares object identity, so rows must be the same objects as in
              // listed, not copies.
              const position = listed.indexOf(parcel);
              // With 3 rows selected, pressing position 1 leaves 1 selected, and pressing position
              // 4 extends the run to 5. Rows at or beyond the payable limit get no mark, so a
              // press can't exceed it.
              const mark = { isChecked: position < count, onPress: () => pick(selectRun(count, position)) };
              return renderRow(parcel, quantidadePlacaContrato, position < payable ? mark : undefined);
            }}
          />
        )}
      </Loaded>
    </ListScreen>
  );
}
