/*
 * Shows the documents as rows that open on press, with the declaration of consent below them. An
 * empty list gives a message to come back later.
 */
import type { Navigation } from '@/core/navigation';
import { Caption } from '@/design-system/components/text/Caption';
import { Message } from '@/journeys/pages/Message';
import { useReading } from '@/journeys/terms/useReading';
import { openAgreement } from './openAgreement';
import type { Agreement } from './operations';

export function AgreementList({ agreements, navigation }: { agreements: Agreement[]; navigation: Navigation }) {
  // The position serves as id because two documents can have the same name.
  const { rows } = useReading(
    agreements.map((agreement, place) => ({
      id: String(place),
      name: agreement.nomeTipoDocumento,
      open: () => openAgreement(agreement, navigation),
    })),
  );
  // This return has to stay below useReading, since hooks must run in every render, also for an
  // empty list.
  if (agreements.length === 0) {
    return (
      <Message iconName="file-document" title="Os documentos ainda não estão prontos" text="Volte mais tarde para continuar." />
    );
  }
  return (
    <>
      {rows}
      <Caption>Ao confirmar, declaro ter lido e concordado com os termos e condições.</Caption>
    </>
  );
}
