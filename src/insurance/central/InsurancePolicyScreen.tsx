/*
 * Shows one policy with its holder, covers, assistance, documents, payment and further actions.
 * loadPolicy gathers what decides which parts appear and finds the policy's number, which Covers
 * and Assistances then use for their own queries. The proposal's number travels alongside, since
 * documents and the following screens are opened with it. Parts can fail separately, and
 * loadPolicy itself fails only if details, card and covers are all missing.
 */
import { hasScreen } from '@/core/bundles';
import { type Navigation, type ScreenProps, unchecked } from '@/core/navigation';
import { answerAtHand, optional, useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { findTypedLine, formatTypedLine } from '@/core/text/bill-code';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { WaitingNote } from '@/journeys/pendencies/WaitingNote';
import { copyText } from '@/journeys/task/copyText';
import { openInsuranceDocument } from '../kit/documents';
import { Figures } from '../kit/Figures';
import { LinkLine } from '../kit/LinkLine';
import { getPolicyCard } from '../policies/operations';
import { getPolicyDetail, listContractedAssistances, listContractedCoverages } from './operations';
import { actionsOn } from './products';

interface Params {
  /**
   * loadPolicy looks up the policy's own number, apoliceId, from this one.
   */
  proposalId: number;
  /** The tab of the insurance centre to which it belongs. */
  product: string;
}

async function loadPolicy(proposalId: number) {
  // The promise is kept so that awaiting it again below raises the original error without a second
  // request.
  const asked = getPolicyDetail({ id: proposalId });
  const detail = await optional(asked);
  // The next two requests need the policy's number, so the detail is awaited before they start
  // together. Without it the proposal's number is tried, which lets the rest of the screen still
  // load.
  const id = detail?.apoliceId ?? proposalId;
  const [card, covers] = await Promise.all([
    optional(getPolicyCard({ id })),
    optional(answerAtHand(listContractedCoverages, { id })),
  ]);
  // If nothing can be loaded, the customer is told why.
  if (!detail && !card && !covers) await asked;
  // If the covers couldn't be loaded, the policy counts as running with nothing ruled out, so that
  // assistance and the change of payment stay within reach. With ['PAGAMENTO'], mayChangePayer is
  // false and the section is titled just “Documentos”.
  const { indicadorEncerrado: hasEnded = false, servicosIndisponiveis: impossible = [] } = covers ?? {};
  return {
    apoliceId: id,
    title: detail?.apoliceTitulo,
    card,
    hasEnded,
    impossible,
    mayChangePayer: !hasEnded && !impossible.includes('PAGAMENTO'),
  };
}

// Whoever has signed the contract may have bought it for somebody else.
const holderRows = ({ proponentName, infos }: Awaited<ReturnType<typeof getPolicyCard>>) => [
  { label: 'Contratante', value: proponentName },
  ...infos.map(({ title, description }) => ({ label: title, value: description })),
];

/** The premium's slip, while it can be paid. On a phone, nobody can select its number among the rows. */
const slipOn = ({ infos }: Awaited<ReturnType<typeof getPolicyCard>>) =>
  infos.map(({ description }) => findTypedLine(description)).find(Boolean);

// Each part can fail by itself. Customers can then still ask for assistance, get their documents, change the policy or cancel it.

const Covers = ({ id }: { id: number }) => (
  <Loaded query={useAnswer(listContractedCoverages, { id })} what="as coberturas">
    {({ coberturas = [] }) => (
      <Details title="Coberturas" details={coberturas.map(({ nome, valor }) => ({ label: nome, value: inReais(valor) }))} />
    )}
  </Loaded>
);

/**
 * The query uses id, the policy's number; proposalId and product are just passed on to the request
 * screen. An assistance without servicoId can't be requested: its row reads “Incluída” and has no
 * onPress.
 */
const Assistances = ({ id, proposalId, product, navigation }: Params & { id: number; navigation: Navigation }) => (
  <Loaded
    query={useAnswer(listContractedAssistances, { id })}
    listIn={({ assistencias }) => assistencias}
    what="as assistências"
    empty={null}
  >
    {({ assistencias = [] }) => (
      <Figures
        sections={[
          {
            title: 'Assistências',
            rows: assistencias.map(({ nome, servicoId: serviceId }) => ({
              label: nome,
              value: serviceId ? undefined : 'Incluída',
              onPress: serviceId ? () => navigation.navigate('AssistanceRequest', { proposalId, product, serviceId }) : undefined,
            })),
          },
        ]}
      />
    )}
  </Loaded>
);

export default function InsurancePolicyScreen({ navigation, route }: ScreenProps<Params>) {
  const { proposalId, product } = route.params;
  const query = useAnswer(loadPolicy, proposalId);
  // There is no slip while loading, without a card, or if no description on the card holds a typed
  // line; the copy row is then left out. If there are several, the first one is used.
  const slip = query.data?.card && slipOn(query.data.card);
  // Returns a handler, so that show('APOLICE') opens nothing while rendering, but only when the
  // row is pressed.
  const show = (tipo: string) => () => openInsuranceDocument({ tipo, propostaId: proposalId }, navigation);
  return (
    <ScreenContainer header={query.data?.card?.productName ?? 'Seguro'}>
      <Loaded query={query}>
        {(policy) => (
          <>
            {policy.title && <Title>{policy.title}</Title>}
            <WaitingNote about={policy.apoliceId} />
            {policy.card ? <Figures sections={[{ rows: holderRows(policy.card) }]} /> : <NotLoaded what="os dados do segurado" />}
            <Covers id={policy.apoliceId} />
            {!policy.hasEnded && <Assistances id={policy.apoliceId} {...route.params} navigation={navigation} />}
            <CardRows title={policy.mayChangePayer ? 'Documentos e pagamento' : 'Documentos'}>
              {slip && (
                <LinkLine icon="ui-copy" label="Copiar código do boleto" onPress={() => copyText(formatTypedLine(slip))} />
              )}
              <LinkLine icon="file-document" label="Ver apólice" onPress={show('APOLICE')} />
              <LinkLine icon="file-document" label="Ver proposta" onPress={show('PROPOSTA')} />
              {policy.mayChangePayer && (
                <LinkLine
                  icon="credit-card"
                  label="Alterar forma de pagamento"
                  onPress={() => navigation.navigate('InsurancePaymentMethodScreen', { proposalId })}
                />
              )}
            </CardRows>
            <Figures
              sections={[
                {
                  title: 'Mais sobre este seguro',
                  rows: actionsOn(product, policy)
                    .filter(({ screen }) => hasScreen(screen))
                    .map(({ label, screen }) => ({
                      label,
                      // The name comes from actionsOn, and actions whose screen hasScreen rejects
                      // were dropped before this. The remaining ones all get the same two
                      // parameters.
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
