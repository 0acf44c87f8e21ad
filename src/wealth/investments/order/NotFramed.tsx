import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { CardRows } from '@/journeys/pages/CardRows';
import type { Framing } from './suitability';

/** Explains why an investment doesn't suit the customer's profile: the bank's message, and the products concerned. */
export const NotFramed = ({ dataClientNotFraming: notice, unsuitable = [] }: Partial<Framing>) => (
  <>
    <Paragraph>Prezado cliente,</Paragraph>
    <Paragraph>{notice?.descricaoEnquadramento}</Paragraph>
    <CardRows title="Fora do seu perfil">
      {unsuitable.map((name) => (
        <SimpleLine key={name} label={name} />
      ))}
    </CardRows>
  </>
);
