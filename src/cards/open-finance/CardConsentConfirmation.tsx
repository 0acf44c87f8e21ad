/*
 * Shows the purpose and the data groups of a new consent and confirms it once the customer agrees.
 * Confirming passes a gate, sends the codes of the loaded groups and ends on a feedback page,
 * either for a failure or for a consent that is still waiting. The answer to the confirmation
 * carries the address where the customer authorises the sharing, and the waiting page opens it.
 */
import { passGate } from '@/core/authorisation';
import { KovError } from '@/core/errors';
import { KovLinking } from '@/core/files';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Accordion } from '@/design-system/components/line/Accordion';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { order } from '@/journeys/order/order';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { showPage } from '../pages';
import { type AskedConsent, confirmConsent, getDataGroups, type Institution } from './operations';
import { translate } from './texts';

/** Shows what a new consent covers before the customer gives it. */
export default function CardConsentConfirmation({
  navigation,
  route: { params },
}: ScreenProps<AskedConsent & { selectedInstitution: Institution }>) {
  const { numeroMarcaParticipanteOpenbanking, nomeMarcaParticipanteOpenbanking: nameInstitution } = params.selectedInstitution;
  const { codigoConsentimento } = params;
  const query = useAnswer(getDataGroups, { codigoConsentimento });
  // An empty list also hides the confirm button, so nothing can be sent before the groups are
  // there.
  const groups = query.data?.listaAgrupamento ?? [];

  async function confirm() {
    // The gate comes before the request, so a customer who doesn't pass it sends nothing and stays
    // on this screen.
    if (!(await passGate(navigation.navigate))) return;
    // Every group shown is sent, as the screen has no way to leave one out.
    const listaAgrupamento = groups.map((group) => group.codigoAgrupamentoDado);
    const send = () => confirmConsent({ codigoConsentimento, numeroMarcaParticipanteOpenbanking, listaAgrupamento });
    const done = await order({
      // Until customers authorise it at the other institution, nothing is shared.
      repeatable: true,
      send,
      // Errors passed to tell open the failure page with their own message.
      tell: (error) => showConsentErrorFeedback(navigation, error.message),
    });
    // The address exists only in the answer, so the waiting page can't be opened before the
    // request has succeeded.
    if (done) showConsentFeedback(navigation, nameInstitution, done.answer.urlAutorizacao);
  }

  return (
    <ScreenContainer
      header="Novo consentimento"
      footer={groups.length > 0 && <Button label="Confirmar consentimento" onPress={confirm} />}
    >
      <Title>{`Compartilhar com ${nameInstitution}`}</Title>
      <Loaded query={query}>
        {({ textoFinalidade }) => (
          <>
            <CardRows>
              <SimpleLine
                label={translate('openFinance.informationTransmission.confirmation.consentInformationCard')}
                description={textoFinalidade}
              />
            </CardRows>
            <CardRows title="Dados compartilhados">
              {groups.map(({ codigoAgrupamentoDado, textoUsuarioAgrupamentoDado, listaEscoposAgrupamentoClienteOPB: scopes }) => (
                <Accordion key={codigoAgrupamentoDado} title={textoUsuarioAgrupamentoDado}>
                  {scopes.map(({ textoEscopo }) => (
                    <Paragraph key={textoEscopo}>{textoEscopo}</Paragraph>
                  ))}
                </Accordion>
              ))}
            </CardRows>
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}

function showConsentErrorFeedback(navigation: Navigation, message?: string) {
  const key = 'openFinance.newConsent.confirmConsent';
  // The button and the closing of the page share this function, so both ways out do the same.
  const onClose = () => navigation.goBack();
  // The text uses || and not ??, so an empty message falls back to the translated description just
  // as a missing one does.
  showPage(navigation, 'FeedbackFlow', {
    kind: 'failed',
    titleHeader: translate(`${key}.titleErrorHeader`),
    iconName: 'interface-alert-circle',
    lead: translate(`${key}.actionErrorTitle`),
    title: translate(`${key}.errorTitle`),
    text: message || translate(`${key}.errorDescription`),
    next: { label: translate(`${key}.errorBtn`), onPress: onClose },
    onClose,
  });
}

function showConsentFeedback(navigation: Navigation, nameInstitution: string, address: string) {
  const key = 'openFinance.newConsent.feedbackConsent';
  const authorise = () =>
    run(async () => {
      if (!address.startsWith('https://')) throw new KovError(`Conclua a autorização no aplicativo de ${nameInstitution}.`);
      await KovLinking.openURL(address);
      // This runs after openURL has resolved. If opening fails, the customer stays on the waiting
      // page and can press the button again.
      navigation.popToTop();
    });
  // The record is built apart from the call, so without "as const" TypeScript would widen kind
  // from 'waiting' to string.
  const record = {
    kind: 'waiting',
    titleHeader: translate(`${key}.header`),
    iconName: 'logout',
    lead: translate(`${key}.authorization`),
    title: translate(`${key}.title`, { nameInstitution }),
    text: translate(`${key}.description`),
    next: { label: translate(`${key}.btnConfirm`), onPress: authorise },
  } as const;
  showPage(navigation, 'FeedbackFlow', record);
}
