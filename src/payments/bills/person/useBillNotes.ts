import { BALANCE_TYPES } from '@/journeys/source';
import { usePublishedText } from '../shared/usePublishedText';
import type { BillDraft } from './draft';

const agreementNotes = {
  title: 'aviso_pagamento_titulo_convenios',
  fallback: 'Confira os dados com a sua conta antes de pagar. O horário limite depende de quem a emitiu.',
};
const pontaraNotes = {
  title: 'aviso_pagamento_pontara',
  fallback: 'Confira quantos pontos a conta custa antes de confirmar.',
};

/** A note about this type of bill or about paying with points. */
export function useBillNotes({ paymentOptionSelected, isConvenio, bankSlipNotes }: BillDraft): string | undefined {
  const notes =
    paymentOptionSelected.kind === BALANCE_TYPES.PROGRAMA_PONTOS ? pontaraNotes : isConvenio ? agreementNotes : undefined;
  const published = usePublishedText(notes?.title, notes?.fallback);
  return notes ? published : bankSlipNotes;
}
