import { AnalyticsCentral } from '@/core/analytics';
import { capitalizeWithExceptions, formatDocument } from '@/core/text';
import { ACCOUNT_KINDS, accountKinds } from '@/journeys/bank-account';
import { isForLater, type Movement, movementFacts } from '@/journeys/movement/movement';
import { type Detail, fact } from '@/journeys/pages/Details';
import { seriesFacts } from '@/journeys/series/series';
import type { PaymentSource } from '@/journeys/source';
import { type Beneficiary, MY_SAVINGS, type SavedDestination, type TransferDraft } from './draft';

// Details of a transfer, used before and after it is confirmed.

const bankName = ({ banco }: SavedDestination) => capitalizeWithExceptions(banco?.texto);

const numbersOf = ({ agencia, conta, variacaoDestino }: SavedDestination): Detail[] =>
  [
    { label: 'Agência', value: agencia },
    { label: 'Conta', value: conta },
    { label: 'Variação', value: variacaoDestino ?? '' },
  ].filter(({ value }) => value);

function nameOf({ tipoConta }: SavedDestination, { nomeFavorecido }: Beneficiary): string {
  if (tipoConta === MY_SAVINGS) return 'Minha poupança';
  return nomeFavorecido ? capitalizeWithExceptions(nomeFavorecido) : 'Favorecido não identificado';
}

/** Picture and name of the recipient for an `Avatar`, so that the customer can check who gets the money. */
export const portraitOf = (destination: SavedDestination, beneficiary: Beneficiary) => ({
  source: beneficiary.fotoClienteDestino ? { base64: beneficiary.fotoClienteDestino } : undefined,
  acronym: beneficiary.nomeFavorecido ? undefined : '',
  label: nameOf(destination, beneficiary),
  caption: [bankName(destination), destination.tipoTransferencia, destination.tipoConta === ACCOUNT_KINDS.poupanca && 'Poupança']
    .filter(Boolean)
    .join(' · '),
  description: numbersOf(destination)
    .map(({ label, value }) => `${label}\u00a0${value}`)
    .join(' · '),
});

/** Only reports that the name was missing, without any data of the account. */
export function reportNameless(source?: PaymentSource) {
  if (source?.name) return;
  const ErrosCodigo = 'Confirmação de Transf. sem descrição de nome: ';
  AnalyticsCentral.getInstance().sendFabricEvent('Erros de Negócio', { ErrosCodigo });
}

function documentFacts(document = ''): Detail[] {
  const value = formatDocument(document);
  return value ? [{ label: value.includes('/') ? 'CNPJ' : 'CPF', value }] : [];
}

export const transferOf = ({ formParameters, beneficiary, amount, date, source }: TransferDraft): Movement => ({
  does: 'transfer',
  amount,
  day: date,
  source,
  payee: nameOf(formParameters, beneficiary),
});

/** True once the money has left. It hasn't if another user of the company still has to sign. */
export const isMade = ({ date, receipt }: TransferDraft) =>
  receipt !== undefined && !receipt.pendency && !isForLater({ day: date });

export function transferFacts(draft: TransferDraft): Detail[] {
  const { formParameters: destination, beneficiary, repetition } = draft;
  const { tipoTransferencia, tipoConta } = destination;
  const kind = accountKinds.find(({ id }) => id === tipoConta);
  return [
    ...movementFacts(transferOf(draft), isMade(draft)),
    ...seriesFacts(repetition),
    ...fact(isMade(draft) ? 'Enviado por' : 'Enviar por', tipoTransferencia),
    { label: 'Instituição', value: bankName(destination) },
    ...numbersOf(destination),
    ...(kind ? [{ label: 'Tipo de conta', value: kind.label }] : []),
    ...documentFacts(beneficiary.cnpjCpf || destination.cnpjCpf),
  ];
}
