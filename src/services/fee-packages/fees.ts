import { GAP, writeDecimal } from '@/core/text';
import { type Detail, fact } from '@/journeys/pages/fact';
import { ownKind } from './kinds';
import type { Packages } from './operations';
import type { KnownPackages } from './queries';

/** "R$14,90/mês" */
export const monthly = (fee?: number) => (fee === undefined ? GAP : `R$${writeDecimal(fee)}/mês`);

/** Converts "01.12.2025" to "01/12". */
export const startOf = ({ dataInicioValidadePackageAgendado: start = '' }: Packages) => start.slice(0, 5).replace('.', '/');

export const scheduledFee = ({ codigoPackageAgendado, valorMensalidadePackageAgendado }: Packages) =>
  codigoPackageAgendado === ownKind().free ? 'Gratuito' : monthly(valorMensalidadePackageAgendado);

const day = (debitDay?: number) => fact('Dia do débito', debitDay ? String(debitDay).padStart(2, '0') : undefined);

export const currentName = ({ current }: KnownPackages) => current?.nomePackage ?? ownKind().title;

export const currentFacts = ({ codigoPackageAtual, current }: KnownPackages): Detail[] =>
  fact('Mensalidade', codigoPackageAtual === ownKind().free ? 'Gratuito' : monthly(current?.valorMensalidadePackage));

export const scheduledFacts = (packages: Packages): Detail[] => [
  { label: 'Mensalidade', value: scheduledFee(packages) },
  { label: 'Começa em', value: startOf(packages) },
  ...(packages.codigoPackageAgendado === ownKind().free ? [] : day(packages.diaDebitoPackageAgendado)),
];
