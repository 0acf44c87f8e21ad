/** The units for crops. `maxLength` includes the dots between thousands. */
export const MEASUREMENT_UNITS = [
  { label: 'Quilos', value: '1', maxLength: 7, placeholder: 'Ex: 150.000' },
  { label: 'Sacas', value: '2', maxLength: 5, placeholder: 'Ex: 9.000' },
];

export const getItemByMeasuredUnit = (value?: string) =>
  MEASUREMENT_UNITS.find((unit) => unit.value === value) ?? { label: '', value: '', maxLength: 0, placeholder: '' };

/** Formats digits while they are typed: "9000" becomes "9.000". Digits that don't fit are removed. */
export const writeQuantity = (typed: string, maxLength: number) =>
  typed
    .replace(/\D/g, '')
    .replace(/^0+/, '')
    .slice(0, maxLength - Math.floor(maxLength / 4))
    .replace(/\B(?=(\d{3})+$)/g, '.');
export const readQuantity = (written: string) => Number(written.replaceAll('.', ''));
