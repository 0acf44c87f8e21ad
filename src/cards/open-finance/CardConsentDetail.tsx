/*
 * Shows one consent taken from the route parameters alone: the institution, the state, the last
 * day and the shared data. Nothing is loaded here, so the screen shows the consent exactly as the
 * caller passed it.
 */
import type { ScreenProps } from '@/core/navigation';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { groupSharedDataPermissions } from './information';
import type { Consent } from './operations';

export default function CardConsentDetail({ route }: ScreenProps<{ consent: Consent }>) {
  // listaPermissao is optional in Consent. The default turns a missing list into an empty one,
  // which the grouping below can iterate.
  const { nomeMarcaParticipanteOpenbanking, textoSituacao, dataValidade, listaPermissao = [] } = route.params.consent;
  // Titles are unique after grouping, so they can serve as keys. The grouping ends its texts with
  // a blank line, which trimEnd removes after the last one.
  return (
    <ScreenContainer header="Consentimento">
      <Details
        details={[
          ...fact('Instituição', nomeMarcaParticipanteOpenbanking),
          ...fact('Situação', textoSituacao),
          ...fact('Vale até', dataValidade),
        ]}
      />
      <CardRows title="Dados compartilhados">
        {groupSharedDataPermissions(listaPermissao).map(({ title, description }) => (
          <SimpleLine key={title} label={title} description={description.trimEnd()} />
        ))}
      </CardRows>
      <Note>Para parar de compartilhar antes do fim, use o aplicativo da instituição.</Note>
    </ScreenContainer>
  );
}
