/*
 * Draws one pair of fields, amount and last day, for each discount, and keeps no state itself.
 * Each edit, removal or addition builds a new array and passes it to onChange, and the parent has
 * to give it back as rows. Removing is offered from two rows on, so one always remains, and adding
 * ends at MAX_DISCOUNTS.
 */
import { Fragment } from 'react';
import { DateField } from '@/design-system/components/calendar/DateField';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { MAX_DISCOUNTS } from '@/journeys/amounts/benefits';
import { getCurrentDate, isoDay, ownDay } from '../../shared/customer';
import type { Discount } from '../../shared/DiscountSchedule';
import { CentsField } from './fields';

/** The id stays with its row when another one is taken out. */
export type DiscountRow = Discount & { id: number };

interface Props {
  rows: DiscountRow[];
  /** No discount lasts longer. */
  dueDate: string;
  onChange(rows: DiscountRow[]): void;
}

/**
 * Counts on from the last id, not from the length: after ids 1 and 3 comes 4, where the length
 * would give 3 again. An empty list starts with id 1.
 */
export const withAnother = (rows: DiscountRow[]) => [...rows, { id: (rows.at(-1)?.id ?? 0) + 1, value: 0, date: '' }];

export function DiscountRows({ rows, dueDate, onChange }: Props) {
  // Finds the row by its id and copies it with the changes; the other rows stay the same objects.
  const change = (row: DiscountRow, changes: Partial<Discount>) =>
    onChange(rows.map((each) => (each.id === row.id ? { ...each, ...changes } : each)));
  const removal = (row: DiscountRow, place: number) => (
    <LinkNavigation
      size="small"
      label="Remover"
      accessibilityLabel={`Remover o ${place + 1}º desconto`}
      onPress={() => onChange(rows.filter((each) => each !== row))}
    />
  );
  // A day can't be earlier than that of the row before. The first row, or one after a row without
  // a date, starts from the current date instead.
  return (
    <>
      {rows.map((row, place) => (
        <Fragment key={row.id}>
          {rows.length > 1 && <SectionHeading suffix={removal(row, place)}>{`${place + 1}º desconto`}</SectionHeading>}
          <CentsField
            name={`discount${row.id}`}
            label="Valor do desconto"
            missing="Preencha o valor do desconto"
            cents={row.value}
            onChange={(value) => change(row, { value })}
          />
          <DateField
            name={`discountDate${row.id}`}
            label="Para quem paga até"
            minDate={isoDay(rows[place - 1]?.date || getCurrentDate())}
            maxDate={isoDay(dueDate)}
            value={row.date && isoDay(row.date)}
            required
            onChange={(day: string) => change(row, { date: ownDay(day) })}
          />
        </Fragment>
      ))}
      {rows.length < MAX_DISCOUNTS && (
        <NavigationLine
          label="Adicionar outro"
          prefixIconProps={{ name: 'add-circle' }}
          onPress={() => onChange(withAnother(rows))}
        />
      )}
    </>
  );
}
