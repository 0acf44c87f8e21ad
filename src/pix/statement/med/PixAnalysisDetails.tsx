/*
 * Shows one dispute on a screen that serves two routes, the plain analysis and the history. It
 * makes no request for the dispute: the record arrives with the route, and the helpers of
 * `history` turn it into texts, timeline items and block rows. Only the help phones are loaded
 * here, by the line at the bottom. From a refund, the footer leads on to the payment that was
 * disputed.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { OpenDialerAction } from '@/core/shell';
import { inReais } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { Title } from '@/design-system/components/text/Title';
import { Timeline } from '@/design-system/components/timeline/Timeline';
import { tell } from '@/journeys/asking/ask';
import { defaultPhones, findHelpPhones } from '@/journeys/help/help-phones';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { MATOMO_EVENTS_IDENTIFIER, registerPiwikEvent } from '../../shared/events';
import { PAYMENT_NATURE, SCREEN_NAMES } from '../../shared/tables';
import { dayOf } from '../detail/detailView';
import type { TransactionDetail } from '../detail/operations';
import { openRelated } from '../openDetail';
import { blocksOf, explanationOf, historyOf } from './history';
import { type Direction, isMistake } from './medView';
import { type MedRecord, STARTED } from './operations';

export interface AnalysisParams {
  transactionDetail: TransactionDetail;
  consultMed?: MedRecord;
  comeFrom: Direction;
}

/** The state and the history of a dispute, including amounts that were blocked. */
export default function PixAnalysisDetails({ navigation, route }: ScreenProps<AnalysisParams>) {
  // Without a record, the empty object keeps the helpers working: the screen then says that the
  // Pix is in analysis, from the payer's point of view, and has no timeline.
  const { transactionDetail: detail, consultMed = {}, comeFrom } = route.params;
  // The route decides this, not the record. It changes the heading and is the condition for
  // listing the blocks.
  const isHistory = route.name === SCREEN_NAMES.PIX_MED_HISTORY;
  const heading = isHistory ? 'Histórico da contestação' : `Detalhes da ${isMistake(consultMed) ? 'regularização' : 'análise'}`;
  const { title, text, noFunds } = explanationOf(consultMed);
  const history = historyOf(consultMed);
  // Its presence marks a refund, so the amount is labelled as returned and the button below has a
  // payment to open.
  const parent = detail.codigoIdentificadorPagamentoPai;
  // A payment that the customer sent, in a dispute that another institution started, gives back
  // money received earlier. Only then is there a different, original Pix to go to.
  const leadsToOriginal = comeFrom === 'payment' && consultMed.codigoTipoResponsavelInicio === STARTED.ELSEWHERE;
  // The original is opened as a credit because the customer was its recipient. If its identifier
  // is missing, the button goes back one screen instead.
  const goToOriginal = () =>
    parent ? openRelated({ codigo: parent, natureza: PAYMENT_NATURE.CREDIT }, navigation) : navigation.goBack();

  return (
    <ScreenContainer
      header={heading}
      footer={leadsToOriginal && <Button kind="secondary" label="IR PARA PIX ORIGINAL" onPress={goToOriginal} />}
    >
      <Title>{title}</Title>
      <Paragraph>{text}</Paragraph>
      <Details
        details={[
          { label: parent ? 'Valor devolvido' : 'Valor do Pix', value: inReais(detail.valorPagamento) },
          ...fact('Data', dayOf(detail)),
          ...fact('Instituição', consultMed.nomeInstituicaoParticipanteCredito),
        ]}
      />
      {history.length > 0 && <SectionHeading>Andamento</SectionHeading>}
      {history.length > 0 && (
        <Card>
          <Timeline timelineItems={history} />
        </Card>
      )}
      <CardRows title="Bloqueios">
        {isHistory && blocksOf(consultMed).map((block) => <SimpleLine key={`${block.description} ${block.value}`} {...block} />)}
      </CardRows>
      <CardRows title="Ajuda">
        <NavigationLine label={noFunds.title} onPress={() => tell({ ...noFunds, yes: 'FECHAR' })} />
        <ServiceLine />
      </CardRows>
    </ScreenContainer>
  );
}

/**
 * Uses the default phones until the loaded ones arrive, so the line can be pressed at once. The
 * first phone is both displayed and dialled, which requires a list with at least one entry.
 */
function ServiceLine() {
  const { data: phones = defaultPhones } = useAnswer(findHelpPhones);
  const [{ phoneNumber }] = phones;
  function call() {
    // The event is registered before the dialer opens, and nothing waits for the dialer's result.
    const { CATEGORY, SELECT } = MATOMO_EVENTS_IDENTIFIER.DUVIDAS_RECLAMACOES_PHONE_SAC_CALL;
    registerPiwikEvent(CATEGORY, SELECT);
    void new OpenDialerAction({ url: phoneNumber }).execute();
  }
  return <NavigationLine label="Dúvidas e reclamações" description={`Ligar para ${phoneNumber}`} onPress={call} />;
}
