/*
 * Lays out one payment: amount and situation on top, then the payee and the debit side. Both sides
 * are built as label and value pairs that known turns into rows in the order they are written.
 */
import { formatCnpj, formatCpf, inReais, isValidCpf } from '@/core/text';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import type { PaymentDetails } from './types';

const known = (facts: Record<string, string | undefined>) =>
  Object.entries(facts).flatMap(([label, value]) => fact(label, value));

/** The number has lost its leading zeros, so the check digits have to show whether it is a CPF or a CNPJ. */
function documentOf(number: number) {
  // A missing number is 0 or undefined and adds no row.
  if (!number) return {};
  // Ten digits get one zero in front before the check. Fourteen digits stay as they are and can't
  // pass as a CPF.
  const isPerson = isValidCpf(String(number).padStart(11, '0'));
  return isPerson ? { CPF: formatCpf(number) } : { CNPJ: formatCnpj(number) };
}

/** Details of a payment in a batch. */
export function PaymentFacts({ payment }: { payment: PaymentDetails }) {
  const payee = known({
    Nome: payment.nomeBeneficiario,
    ...documentOf(payment.numeroCpfCnpjBeneficiario),
    Banco: payment.bancoCredito,
    Agência: payment.agenciaCredito,
    Conta: payment.contaCredito,
    'Código de barras': payment.codigoBarras?.replace(/\d{11}(?=\d)/g, '$& '),
  });
  // Kept apart from the payee, because both have Agência and Conta and an object holds each label
  // only once.
  const debit = known({ 'Pago em': payment.dataEfetivaPagamento, Agência: payment.agenciaDebito, Conta: payment.contaDebito });
  return (
    <>
      <Title size="display">{inReais(payment.valorLancamento)}</Title>
      <Paragraph>{payment.situacao}</Paragraph>
      {payment.motivo ? <Note>{payment.motivo}</Note> : null}
      <Details title="Favorecido" details={payee} />
      <Details title="Débito" details={debit} />
    </>
  );
}
