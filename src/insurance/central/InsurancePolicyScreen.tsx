import { useQuery } from '@tanstack/react-query';
import { hasScreen } from '@/core/bundles';
import { type Navigation, type ScreenProps, unchecked } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { StringUtil } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { openInsuranceDocument } from '../kit/documents';
import { type FigureSection, Figures } from '../kit/Figures';
import { LinkLine } from '../kit/LinkLine';
import { INSURED } from '../kit/queries';
import { getPolicyCard, getPolicyDetail, listContractedAssistances, listContractedCoverages } from './operations';

export type PolicyProps = ScreenProps<{ proposalId: number }>;

async function loadPolicy(proposalId: number, navigation: Navigation) {
  const { apoliceId: id, apoliceTitulo, product, renewal = '', services } = await getPolicyDetail({ id: proposalId });
  const [card, { coberturas = [] }, { assistencias = [] }] = await Promise.all([
    getPolicyCard({ id }),
    listContractedCoverages({ id }),
    listContractedAssistances({ id }),
  ]);
  const sections: FigureSection[] = [
    {
      rows: [
        { label: 'Segurado', value: card.proponentName },
        ...card.infos.map(({ title, description }) => ({ label: title, value: description })),
      ],
    },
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
  return {
    productName: card.productName,
    apoliceTitulo,
    product,
    sections,
    renewal: hasScreen(renewal) && renewal,
    services: services.filter(({ tela }) => hasScreen(tela)),
  };
}

export default function InsurancePolicyScreen({ navigation, route }: PolicyProps) {
  const { proposalId } = route.params;
  const query = useQuery(
    { queryKey: [INSURED, 'policy', proposalId], queryFn: () => loadPolicy(proposalId, navigation) },
    queryClient,
  );
  const show = (tipo: string) => () => openInsuranceDocument({ tipo, propostaId: proposalId }, navigation);
  const renewal = query.data?.renewal;
  return (
    <ScreenContainer
      header={<NavbarHeader title={query.data?.productName ?? 'Seguro'} />}
      footer={
        renewal && (
          <Button label="Renovar seguro" width="auto" onPress={() => unchecked(navigation).navigate(renewal, { proposalId })} />
        )
      }
    >
      <Loaded query={query} shapes={3}>
        {({ apoliceTitulo, product, sections, services }) => (
          <>
            <Title>{apoliceTitulo}</Title>
            <Figures sections={sections} />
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
                  rows: services.map(({ titulo, tela }) => ({
                    label: titulo,
                    onPress: () => unchecked(navigation).navigate(tela, { proposalId, product }),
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
