import { Details, fact } from '@/journeys/pages/Details';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import type { Credit } from './credit';

/** Where the customer is told about the withdrawal. */
export const ContactDetails = ({ credit: { ddd, telefone, email, isContactUnknown } }: { credit: Credit }) =>
  isContactUnknown ? (
    <NotLoaded what="seu telefone e seu e-mail" />
  ) : (
    <Details title="DADOS PESSOAIS" details={[...fact('Telefone', `${ddd} ${telefone}`.trim()), ...fact('E-mail', email)]} />
  );
