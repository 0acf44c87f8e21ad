/*
 * Shows the parts of a statement with fixed sample data in the design system's gallery.
 * `Money.cents` turns the sample amounts into the cents that the components expect.
 */
import { Money } from '@/core/text';
import { Sample } from '@/design-system/gallery';
import { CardRows } from '@/journeys/pages/CardRows';
import { BalanceCard } from './BalanceCard';
import { DayHeading } from './DayHeading';
import { EntryRow } from './EntryRow';

/**
 * The cards cover a short amount, a long one with a note, and loading. The rows cover both signs,
 * which differ in colour, and have empty handlers so that they appear as rows that can be pressed.
 */
export default () => (
  <>
    <Sample title="BalanceCard">
      <BalanceCard label="Saldo atual" cents={Money.cents(12627.76)} />
      <BalanceCard label="Saldo dos últimos 30 dias" cents={Money.cents(12345678.9)} note="De 15/04/2026 a 15/05/2026" />
      <BalanceCard label="Saldo atual" isLoading />
    </Sample>
    <Sample title="DayHeading and EntryRow">
      <DayHeading title="Hoje, 15 de maio" balance={Money.cents(12627.76)} />
      <CardRows>
        <EntryRow hasArrow title="Crédito para reforma 8/36" cents={Money.cents(-678.88)} onPress={() => {}} />
        <EntryRow hasArrow title="Pix recebido" note="Paulo Menezes" cents={Money.cents(150)} onPress={() => {}} />
      </CardRows>
    </Sample>
  </>
);
