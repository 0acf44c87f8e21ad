const BAGS = '2';

/** The units for crops. `maxLength` includes the dots between thousands. */
export const MEASUREMENT_UNITS = [
  { label: 'Quilos', value: '1', maxLength: 7, placeholder: 'Ex: 150.000' },
  { label: 'Sacas', value: BAGS, maxLength: 5, placeholder: 'Ex: 9.000' },
];

export const getItemByMeasuredUnit = (value?: string) =>
  MEASUREMENT_UNITS.find((unit) => unit.value === value) ?? { label: '', value: '', maxLength: 0, placeholder: '' };

export const readQuantity = (written: string) => Number(written.replaceAll('.', ''));

/** What doesn't fit is refused, not cut off: 12.000 would become 1.200. */
export function problemOfQuantity(written: string, unit?: string): string | undefined {
  if (readQuantity(written) === 0) return 'Informe a quantidade.';
  const { maxLength, value } = getItemByMeasuredUnit(unit);
  if (written.length <= maxLength) return undefined;
  return value === BAGS ? 'Até 9.999 sacas. Se foram mais, informe em quilos.' : 'Informe até 999.999 quilos.';
}
