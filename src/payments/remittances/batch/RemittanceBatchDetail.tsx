/*
 * Shows one batch: its amount, its facts and who has signed it. The batch number from the route
 * feeds the query, and Facts is rendered inside Loaded once there are details. From here the
 * customer goes on to the payments of the batch or, if their own signature is still awaited, to
 * the release summary.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { countOf, inReais } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { tell } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { closeButton } from '../header-buttons';
import { useCompany } from '../record/company';
import { type BatchDetails, getBatch } from '../record/operations';
import { awaitsMySignature, isReleased } from '../record/rules';

const SHIPMENT_GENERATED_TITLE = 'Remessa gerada por';

export default function RemittanceBatchDetail({ navigation, route }: ScreenProps<{ numeroLote: number }>) {
  const { numeroLote } = route.params;
  const query = useAnswer(getBatch, { numeroLote });
  // The summary takes a list of batch numbers, because several can be released together from the
  // list. Here the list has one entry.
  const review = () => navigation.navigate('RemittanceReleaseSummary', { numerosLote: [numeroLote] });
  // The footer lies outside Loaded, so it checks query.data itself: without details there is no
  // button. Afterwards awaitsMySignature decides, so someone who has nothing to sign can only
  // read.
  return (
    <ScreenContainer
      header={<NavbarHeader title={`Lote ${numeroLote}`} rightIconButtons={closeButton} />}
      footer={query.data && awaitsMySignature(query.data.lote) && <Button label="Revisar e liberar" onPress={review} />}
    >
      <Loaded shape="amount" query={query}>
        {(details) => <Facts {...details} onPayments={() => navigation.navigate('RemittanceBatchList', { numeroLote })} />}
      </Loaded>
    </ScreenContainer>
  );
}

const explainSignatures = () =>
  tell({
    title: 'Como um lote é liberado',
    text: 'Cada pessoa assina no próprio acesso. Com a última assinatura exigida pela empresa, o lote é pago na data do débito.',
  });

/**
 * The details arrive spread into props, and what isn't named here stays in info. The list of
 * signers is optional in the answer, so it defaults to an empty one and the map below still works.
 */
function Facts({ lote, autorizados = [], userGenerated, onPayments, ...info }: BatchDetails & { onPayments(): void }) {
  // Undefined until the holder is known. Only the company line is left out then, and the rest of
  // the facts don't wait for it.
  const company = useCompany();
  return (
    <>
      <Title size="display">{inReais(lote.valorLancamentos)}</Title>
      <Paragraph>{lote.descricaoLote}</Paragraph>
      <CardRows>
        <SimpleLine label="Situação" value={info.lotSituation} />
        <SimpleLine label="Tipo" value={info.typePayment} />
        <SimpleLine label="Data do débito" value={info.debitDate} />
        {company && <SimpleLine label={company.name} description={company.document} />}
        <SimpleLine label="Conta do débito" description={info.accountInfo} />
        {userGenerated ? <SimpleLine label={SHIPMENT_GENERATED_TITLE} description={userGenerated} /> : null}
        <NavigationLine label={`Ver ${countOf(lote.quantidadeLancamentos, 'pagamento')}`} onPress={onPayments} />
      </CardRows>
      <CardRows title="Assinaturas">
        {autorizados.map(({ nomeCliente, assinou }) => (
          <SimpleLine key={nomeCliente} label={nomeCliente} value={assinou ? 'Assinou' : 'Não assinou'} />
        ))}
        {!isReleased(lote) && <NavigationLine label="Como um lote é liberado" onPress={explainSignatures} />}
      </CardRows>
    </>
  );
}
