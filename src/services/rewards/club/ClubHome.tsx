import type { Navigation, ScreenProps } from '@/core/navigation';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { ask } from '@/journeys/asking/ask';
import { ChoiceButton } from '@/journeys/asking/ChoiceButton';
import { useChosen } from '@/journeys/asking/useChosen';
import { EntryList } from '@/journeys/entries';
import { order } from '@/journeys/order/order';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { dayOf, describeFee, useClubs, useRewards } from './clubs';
import { begin } from './flow';
import { consultarBeneficiosAtivo, leaveClub, type Membership, type Plan } from './operations';
import { Advantages, PlanCards, planId } from './PlanCards';
import { phoneOf, type TypeChange } from './request';

/** The club's offer or, for members, their current plan and settings. */
export default function ClubHome({ navigation }: ScreenProps) {
  const query = useClubs();
  const { listaClube: plans = [], clubeAtual: current } = query.data ?? {};
  const [chosen, choose] = useChosen(plans, planId);
  const own = plans.find(({ codigoClubeBeneficio }) => codigoClubeBeneficio === current?.codigoClubeBeneficio);
  const join = (plan: Plan) => begin('Adesao', navigation, { plan });
  return (
    <ScreenContainer
      header="Clube de benefícios"
      footer={!current && plans.length > 0 && <ChoiceButton label="Entrar no clube" chosen={chosen} onPress={join} />}
    >
      <Loaded query={query}>
        {() =>
          current ? (
            <Member plan={own} current={current} navigation={navigation} />
          ) : plans.length === 0 ? (
            <Message iconName="rewards-gift" title="Nenhum plano agora" text="Volte em breve para entrar no clube." />
          ) : (
            <>
              <Title size="large">Pague pouco por mês e ganhe sempre</Title>
              <Paragraph>Escolha um plano. Você pode mudar ou sair quando quiser.</Paragraph>
              <PlanCards plans={plans} chosen={chosen} onChoose={choose} />
            </>
          )
        }
      </Loaded>
    </ScreenContainer>
  );
}

interface MemberProps {
  /** Undefined if the club no longer sells this plan. */
  plan?: Plan;
  current: Membership;
  navigation: Navigation;
}

function Member({ plan, current, navigation }: MemberProps) {
  const name = plan?.nomeClubeBeneficio ?? 'Clube de benefícios';
  const { codigoClubeBeneficio, codigoPonto, diaDebitoMensalidade } = current;
  const rewards = useRewards(codigoClubeBeneficio).data;
  const reward = rewards?.find((each) => each.codigoPonto === codigoPonto)?.textoDetalhadoTipoPremio.trim();
  const change = (id: TypeChange, label: string, iconName: string, description?: string) => ({
    id,
    label,
    iconName,
    description,
    target: () => void begin(id, navigation, { current, plan: id === 'Plano' ? undefined : plan }),
  });

  async function leave() {
    const question = {
      title: `Sair do ${name}?`,
      text: 'A mensalidade para, e você deixa de ganhar o bônus.',
      yes: 'SAIR DO CLUBE',
      no: 'FICAR',
    };
    if (!(await ask(question))) return;
    const done = await order({
      repeatable: true,
      send: () => leaveClub({ codigoClubeBeneficio }),
      async lookUp() {
        const clubs = await consultarBeneficiosAtivo();
        return clubs.clubeAtual ? undefined : clubs;
      },
    });
    if (done) showToast({ message: `Você saiu do ${name}` });
  }

  return (
    <>
      <Title size="large">{name}</Title>
      <EntryList
        navigation={navigation}
        entries={[
          change('Plano', 'Plano', 'vote-star', plan && describeFee(plan)),
          change('DataDebito', 'Dia do débito', 'calendar', dayOf(diaDebitoMensalidade)),
          change('Beneficio', 'Bônus', 'rewards-gift', reward),
          change('Telefone', 'Telefone do bônus', 'ui-mobile', phoneOf(current)),
        ]}
      />
      <Advantages code={codigoClubeBeneficio} />
      <Button label="Sair do clube" kind="transparent" onPress={() => void leave()} />
    </>
  );
}
