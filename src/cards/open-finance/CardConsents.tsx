/*
 * Lists the customer's consents and leads to a new one, to the details of an existing one and to
 * an explanation about the limit. A single query feeds all of the page: its consents fill the
 * list, and its institutions fill the choice that begins a new consent.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { tell } from '@/journeys/asking/ask';
import { choose } from '@/journeys/asking/choose';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { KovSimpleItem } from '@/ui-kit/row/KovSimpleItem';
import { fetchNews } from './information';
import { getConsents } from './operations';

/** The institutions with which the customer shares card data. */
export default function CardConsents({ navigation }: ScreenProps) {
  const query = useAnswer(getConsents);
  // Empty until the answer arrives, and also if the answer has no such list. The footer button is
  // hidden in both cases, so begin has at least one institution to offer.
  const institutions = query.data?.listaParticipante ?? [];

  async function begin() {
    const options = institutions.map((value) => ({ label: value.nomeMarcaParticipanteOpenbanking, value }));
    const selectedInstitution = await choose({ title: 'Com qual instituição?', options });
    // Without a selection the customer stays here. No codigoConsentimento is passed, unlike in
    // openAskedConsent, because the customer starts this consent and not the institution.
    if (selectedInstitution) navigation.navigate('CardConsentConfirmation', { selectedInstitution });
  }

  async function explainLimit() {
    // fetchNews catches its own failures and returns a built-in text, so the explanation still
    // opens if the request fails.
    const information = await run(fetchNews);
    if (information) tell({ icon: 'credit-card', title: information.title, text: information.text });
  }

  return (
    <ScreenContainer
      header="Open Finance"
      footer={institutions.length > 0 && <Button label="Novo consentimento" onPress={begin} />}
    >
      <Loaded query={query} what="seus consentimentos">
        {({ listaConsentimento = [] }) => (
          <CardRows
            title="Seus consentimentos"
            empty={{
              iconName: 'share',
              title: 'Nenhum consentimento',
              text: 'Você decide com quais instituições compartilha os dados dos seus cartões.',
            }}
          >
            {listaConsentimento.map((consent) => {
              const { nomeMarcaParticipanteOpenbanking: title, textoSituacao, dataValidade, listaPermissao } = consent;
              // The detail screen is about the permissions, so a consent without them can't be
              // opened. A missing list and an empty one both give undefined here, which removes
              // the chevron along with the press action.
              const action = listaPermissao?.length ? () => navigation.navigate('CardConsentDetail', { consent }) : undefined;
              return (
                <KovSimpleItem
                  key={consent.numeroConsentimento}
                  letter={title[0]}
                  title={title}
                  subtitle={textoSituacao}
                  value={`Até ${dataValidade}`}
                  enabledChevron={Boolean(action)}
                  onPress={action}
                />
              );
            })}
          </CardRows>
        )}
      </Loaded>
      <CardRows>
        <NavigationLine label="O que muda no meu limite?" prefixIconProps={{ name: 'ui-information' }} onPress={explainLimit} />
      </CardRows>
    </ScreenContainer>
  );
}
