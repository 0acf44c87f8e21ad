import { hasScreen } from '@/core/bundles';
import { type Navigation, type ScreenProps, unchecked } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { StringUtil } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { WaitingNote } from '@/journeys/pendencies/WaitingNote';
import { openInsuranceDocument } from '../kit/documents';
import { type FigureSection, Figures } from '../kit/Figures';
import { LinkLine } from '../kit/LinkLine';
import { getPolicyCard, getPolicyDetail, listContractedAssistances, listContractedCoverages } from './operations';
import { actionsOn } from './products';

interface Params {
  proposalId: number;
  /** The tab of the insurance centre to which it belongs. */
  product: string;
}

async function loadPolicy(proposalId: number) {
  const { apoliceId: id, apoliceTitulo } = await getPolicyDetail({ id: proposalId });
  return { apoliceId: id, apoliceTitulo, card: await getPolicyCard({ id }) };
}

async function loadContents(id: number) {
  const [{ coberturas = [] }, { assistencias = [] }] = await Promise.all([
    listContractedCoverages({ id }),
    listContractedAssistances({ id }),
  ]);
  return { coberturas, assistencias };
}

const holderRows = ({ proponentName, infos }: Awaited<ReturnType<typeof getPolicyCard>>) => [
  { label: 'Segurado', value: proponentName },
  ...infos.map(({ title, description }) => ({ label: title, value: description })),
];

const sectionsOf = (
  { coberturas, assistencias }: Awaited<ReturnType<typeof loadContents>>,
  { proposalId, product }: Params,
  navigation: Navigation,
): FigureSection[] => [
  {
    title: 'Coberturas',
    rows: coberturas.map(({ nome, valor }) => ({ label: nome, value: StringUtil.formatMoneyInReal(valor) })),
  },
  {
    title: 'Assistências',
    rows: assistencias.map(({ nome, servicoId: serviceId }) => ({
      label: nome,
      value: serviceId ? undefined : 'Incluída',
      onPress: serviceId ? () => navigation.navigate('AssistanceRequest', { proposalId, product, serviceId }) : undefined,
    })),
  },
];

/** Without it, customers can still get their documents, change the policy or cancel it. */
function Contents({ policyId, navigation, ...params }: Params & { policyId: number; navigation: Navigation }) {
  const query = useAnswer(loadContents, policyId);
  return (
    <Loaded query={query} isPart>
      {(contents) => <Figures sections={sectionsOf(contents, params, navigation)} />}
    </Loaded>
  );
}

export default function InsurancePolicyScreen({ navigation, route }: ScreenProps<Params>) {
  const { proposalId, product } = route.params;
  const query = useAnswer(loadPolicy, proposalId);
  const show = (tipo: string) => () => openInsuranceDocument({ tipo, propostaId: proposalId }, navigation);
  return (
    <ScreenContainer header={<NavbarHeader title={query.data?.card.productName ?? 'Seguro'} />}>
      <Loaded query={query} shapes={3}>
        {(policy) => (
          <>
            <Title>{policy.apoliceTitulo}</Title>
            <WaitingNote about={policy.apoliceId} />
            <Figures sections={[{ rows: holderRows(policy.card) }]} />
            <Contents policyId={policy.apoliceId} {...route.params} navigation={navigation} />
            <CardRows title="Documentos e pagamento">
              <LinkLine icon="file-document" label="Ver apólice" onPress={show('APOLICE')} />
              <LinkLine icon="file-document" label="Ver proposta" onPress={show('PROPOSTA')} />
              <LinkLine
                icon="credit-card"
                label="Alterar forma de pagamento"
                onPress={() => navigation.navigate('InsurancePaymentMethodScreen', { proposalId })}
              />
            </CardRows>
            <Figures
              sections={[
                {
                  title: 'Mais sobre este seguro',
                  rows: actionsOn(product)
                    .filter(({ screen }) => hasScreen(screen))
                    .map(({ label, screen }) => ({
                      label,
                      onPress: () => unchecked(navigation).navigate(screen, { proposalId, product }),
                    })),
                },
              ]}
            />
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
