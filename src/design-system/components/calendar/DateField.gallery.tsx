/*
 * Shows the field with a single day, limits without weekends, two kinds of period, a month, a
 * year, a day that doesn't exist and the disabled state. The dates are fixed, so the fields show
 * the same values whenever the gallery is opened.
 */
import { Sample } from '../../gallery';
import { DateField } from './DateField';

export default () => (
  <Sample title="DateField">
    <DateField label="Quando" value="2026-12-26" />
    <DateField label="Vencimento em dia útil" minDate="2026-12-10" maxDate="2027-03-15" initialDate="2026-12-20" disableWeekend />
    <DateField label="Período" kind="range" value={{ initialDate: '2026-12-08', finalDate: '2026-12-23' }} />
    <DateField label="Período do extrato" kind="customSemester" scrollable initialDate="2026-12-01" maxDate="2026-12-26" />
    <DateField label="Mês da fatura" kind="monthYear" value="2026-11-01" maxDate="2026-12-26" />
    <DateField label="Ano do informe" kind="year" value="2025-01-01" maxDate="2026-12-26" />
    <DateField label="Não existe" value="2026-02-30" error="Data inválida" />
    <DateField label="Desativado" value="2026-12-26" disabled />
  </Sample>
);
