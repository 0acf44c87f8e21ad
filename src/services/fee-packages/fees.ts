import { StringUtil } from '@/core/text';
import { type Detail, fact } from '@/journeys/pages/fact';
import { ownKind } from './kinds';
import type { Packages } from './operations';

/** "R$14,90/mês" */
export const monthly = (fee = 0) => `R$${StringUtil.formatMoney(fee)}/mês`;

/** Converts "01.12.2025" to "01/12". */
export const startOf = ({ dataInicioValidadePackageAgendado: start = '' }: Packages) => start.slice(0, 5).replace('.', '/');

export const scheduledFee = ({ codigoPackageAgendado, valorMensalidadePackageAgendado }: Packages) =>
  codigoPackageAgendado === ownKind().free ? 'Gratuito' : monthly(valorMensalidadePackageAgendado);

const day = (debitDay?: number) => fact('Dia do débito', debitDay ? String(debitDay).padStart(2, '0') : undefined);

export function currentFacts(packages: Packages): Detail[] {
  const { codigoPackageAtual, valorMensalidadePackageAtual: fee, diaDebitoPackageAtual } = packages;
  if (codigoPackageAtual === ownKind().free) return [{ label: 'Mensalidade', value: 'Gratuito' }];
  return [...fact('Mensalidade', fee === undefined ? undefined : monthly(fee)), ...day(diaDebitoPackageAtual)];
}

export const scheduledFacts = (packages: Packages): Detail[] => [
  { label: 'Mensalidade', value: scheduledFee(packages) },
  { label: 'Começa em', value: startOf(packages) },
  ...(packages.codigoPackageAgendado === ownKind().free ? [] : day(packages.diaDebitoPackageAgendado)),
];
