import { useEffect } from 'react';
import { KovError } from '@/core/errors';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { isYes } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { ProposalSteps } from '@/journeys/tracker/Tracker';
import { useOwnClient } from '../../core/client';
import { Heading } from '../../core/Heading';
import { leaveOpening } from '../../core/leave';
import { OnboardingJobManager } from '../../core/OnboardingJobManager';
import { addAccount, COMPANY_HOLDER } from './addAccount';
import {
  findOpeningState,
  findTimeline,
  type OpeningState,
  receiveCompanyKey,
  type TimelineItem,
  TRACKING_STATE,
} from './operations';

type Props = ScreenProps<{
  cnpj?: string | number;
  client?: { cnpj?: string | number };
  /** The step known to the previous screen, starting at 0. It is shown until the bank's answer arrives. */
  codigoEstadoRastreamento?: number;
}>;

async function loadState(cnpj: string | number): Promise<OpeningState> {
  const state = await findOpeningState({ numeroCadastroNacPessoasJuridicasCadastroSecretariaReceitaFederal: cnpj });
  if (!state.codigoEstadoRastreamento) throw new KovError('Não foi possível consultar o pedido. Tente novamente.');
  return state;
}

async function storeCompany(state: OpeningState) {
  const chavePJ = await receiveCompanyKey({
    numeroProtocolo: state.numeroProtocoloSolicitacaoConta,
    mciPF: state.codigoClientePessoaFisica,
    mciPJ: state.codigoClientePessoaJuridica,
  });
  await addAccount(state, chavePJ);
  return chavePJ;
}

async function persistAccountAndOpenLogin(state: OpeningState, navigation: Navigation) {
  const enterpriseKey = await run(() => storeCompany(state));
  if (!enterpriseKey) return;
  // Whoever still has to sign the request closes the login and goes on from here.
  navigation.navigate('LoginModal', {
    loginMode: 'loginWithAccountMode',
    enterpriseKey,
    branch: state.codigoDependenciaConta,
    number: state.numeroConta,
    holder: COMPANY_HOLDER,
    automaticLogin: true,
    showNavigationHeader: true,
    navigationHeaderTitle: state.codigoEstadoRastreamento === TRACKING_STATE.OPENED ? 'A conta está aberta' : 'Acesse sua conta',
    navigateToHome: true,
  });
}

const APPLICANTS_TURN = [TRACKING_STATE.FILLING, TRACKING_STATE.SIGNING];

/** Progress of a company's new account. Once the bank has authorised the phone, the customer can log in to the account. */
export default function Tracking({ navigation, route: { params } }: Props) {
  const client = useOwnClient();
  const cnpj = client.cnpj ?? params.client?.cnpj ?? params.cnpj ?? 0;
  const state = useAnswer(loadState, cnpj);
  const index = state.data ? state.data.codigoEstadoRastreamento - 1 : (params.codigoEstadoRastreamento ?? -1);
  const timeline = useAnswer(findTimeline, { indexSelecionado: index }, { enabled: index >= 0 });
  const isApplicantsTurn = APPLICANTS_TURN.includes(index + 1);
  const isReleased = isYes(state.data?.indicadorDispositivoLiberado);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each step, not after each reload
  useEffect(() => {
    if (isReleased && state.data) void persistAccountAndOpenLogin(state.data, navigation);
  }, [isReleased, index]);

  const leave = () => (client.cnpj ? leaveOpening(navigation) : navigation.goBack());
  function button() {
    if (!state.data) return { label: 'CANCELAR', onPress: leave };
    // The phone may be authorised long before the account is open.
    if (isApplicantsTurn) {
      const onPress = () => void run(() => OnboardingJobManager.navigateToNextScreen(navigation));
      return { label: client.isPilot ? 'CONTINUAR' : 'AVANÇAR', onPress };
    }
    if (!isReleased) return { label: 'FECHAR', onPress: leave };
    // The login opens automatically, so this button is only used if that has failed or the customer has closed it.
    const { data } = state;
    return { label: 'ACESSAR A CONTA', onPress: () => void persistAccountAndOpenLogin(data, navigation) };
  }

  return (
    <ScreenContainer header={<NavbarHeader onClose={client.isPilot ? undefined : leave} />} footer={<Button {...button()} />}>
      <Heading title="Abertura da conta da empresa" />
      <Loaded query={state.error ? { ...state, data: undefined } : timeline}>
        {(items) => <Steps items={items} isApplicantsTurn={isApplicantsTurn} />}
      </Loaded>
    </ScreenContainer>
  );
}

/** The bank only tells which step is the current one. */
function Steps({ items, isApplicantsTurn }: { items: TimelineItem[]; isApplicantsTurn: boolean }) {
  const current = items.findIndex(({ isSelected }) => isSelected);
  const isOver = current === items.length - 1;
  const steps = items.map(({ text, subtext }, place) => ({
    title: text,
    description: subtext,
    state: place < current || isOver ? DONE : place > current || isApplicantsTurn ? AHEAD : UNDER_WAY,
  }));
  return <ProposalSteps steps={steps} next={isApplicantsTurn ? steps[current] : undefined} />;
}

const DONE = { label: 'Concluído', tone: 'done' } as const;
const UNDER_WAY = { label: 'Em andamento', tone: 'waiting' } as const;
const AHEAD = { label: '', tone: 'to do' } as const;
