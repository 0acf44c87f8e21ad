/*
 * Renders the editable rows of a charge's discounts, each with an amount and a last day. The rows
 * live with the caller: edits and removals hand a new array to `onChange`, while adding is left to
 * `onAdd`, for which `withAnother` builds the longer list.
 */
import { Fragment } from 'react';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { DayField } from '../day/DayField';
import { type Discount, MAX_DISCOUNTS } from './benefits';
import { CentsField } from './CentsField';

/** The id identifies the row when other rows are removed. */
export type DiscountRow = Discount & { id: number };

interface Props {
  rows: DiscountRow[];
  /** The earliest possible date for the row at this index. */
  firstDayOf(place: number): string;
  /** Discounts must end before this date. */
  dueDate: string;
  /** For screens that validate the rows themselves. */
  errors?: { errorValue?: string; errorDate?: string }[];
  onChange(rows: DiscountRow[]): void;
  /** Adds a row, see `withAnother`. */
  onAdd(): void;
  onLeaveValue?(place: number): void;
}

/**
 * The new id is one above the last row's, so ids must rise along the list to stay unique. With ids
 * 1 and 3 left after a removal, the next is 4; an empty list starts at 1.
 */
export const withAnother = (rows: DiscountRow[]): DiscountRow[] => [
  ...rows,
  { id: (rows.at(-1)?.id ?? 0) + 1, value: 0, date: '' },
];

export function DiscountRows({ rows, firstDayOf, dueDate, errors, onChange, onAdd, onLeaveValue }: Props) {
  // Finds the row by id and copies it, so the other rows keep their identity.
  const change = (row: DiscountRow, changes: Partial<Discount>) =>
    onChange(rows.map((each) => (each.id === row.id ? { ...each, ...changes } : each)));
  // Compares objects, not ids, which works because `row` comes from the same `rows` array.
  const removal = (row: DiscountRow, place: number) => (
    <LinkNavigation
      size="small"
      label="Remover"
      accessibilityLabel={`Remover o ${place + 1}º desconto`}
      onPress={() => onChange(rows.filter((each) => each !== row))}
    />
  );
  // Passing `errors` turns off the fields' own checks for empty input, and it then needs an entry
  // for every row, even one without errors.
  return (
    <>
      {rows.map((row, place) => (
        <Fragment key={row.id}>
          {rows.length > 1 && <SectionHeading suffix={removal(row, place)}>{`${place + 1}º desconto`}</SectionHeading>}
          <CentsField
            name={`discount${row.id}`}
            label="Valor do desconto"
            missing={errors ? undefined : 'Preencha o valor do desconto'}
            error={errors?.[place].errorValue}
            cents={row.value}
            onChange={(value) => change(row, { value })}
            onBlur={() => onLeaveValue?.(place)}
          />
          <DayField
            name={`discountDate${row.id}`}
            label="Para quem paga até"
            first={firstDayOf(place)}
            last={dueDate}
            value={row.date}
            required={!errors}
            error={errors?.[place].errorDate}
            onChange={(date) => change(row, { date })}
          />
        </Fragment>
      ))}
      {rows.length < MAX_DISCOUNTS && (
        <NavigationLine chevron={false} label="Adicionar outro" prefixIconProps={{ name: 'add-circle' }} onPress={onAdd} />
      )}
    </>
  );
}
