import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { CardRows } from '@/journeys/pages/CardRows';
import type { Framing } from './suitability';

/**
 * Explains why an investment doesn't suit the customer's profile: the bank's message, and the asset classes with their products.
 */
export const NotFramed = ({ dataClientNotFraming: notice, dataClientNotFramingDetail: detail }: Partial<Framing>) => (
  <>
    <Paragraph>Prezado cliente,</Paragraph>
    <Paragraph>{notice?.descricaoEnquadramento}</Paragraph>
    <CardRows title="Fora do seu perfil">
      {notice?.listaOcorrenciaClasse?.map(({ nomeClasse, numeroNivelRiscoClasse }) => (
        <SimpleLine
          key={numeroNivelRiscoClasse}
          label={nomeClasse}
          description={detail?.listaOcorrenciaAtivo
            ?.filter((asset) => asset.numeroNivelRiscoClasseAtivo === numeroNivelRiscoClasse)
            .map((asset) => asset.nomeAtivo)
            .join(', ')}
        />
      ))}
    </CardRows>
  </>
);
