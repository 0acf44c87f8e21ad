import { KovError } from '@/core/errors';
import { type Cents, Money } from '@/core/text';
import { Icon } from '@/design-system/components/icon/Icon';
import { ContainerLine } from '@/design-system/components/line/ContainerLine';
import { LineBody } from '@/design-system/components/line/LineBody';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { useReais } from '@/journeys/amounts/amounts';
import { ask } from '@/journeys/asking/ask';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Message } from '@/journeys/pages/Message';
import { askCardCode, BALANCE_TYPES, describeSource, type PaymentSource, sourceId, writePoints } from '@/journeys/source';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { hindranceOf } from './draft';
import { billFlow } from './flow';
import { requestProgramaPontosData } from './operations';

/** Shows the price in points. Returns the option if the customer has enough points and agrees. */
async function agreeToPoints(option: PaymentSource, amount: Cents): Promise<PaymentSource | undefined> {
  const terms = await run(async () => {
    if (amount <= 0) throw new KovError('Volte e digite o valor para ver quantos pontos ele custa.');
    const { saldoPontos, pontosNecessarios } = await requestProgramaPontosData({ valor: Money.format(amount) });
    const text = `Esta conta custa ${writePoints(pontosNecessarios)}, e você tem ${writePoints(saldoPontos)}.`;
    if (saldoPontos < pontosNecessarios) throw new KovError(`${text} Escolha outra forma de pagamento.`);
    return text;
  });
  const agrees = terms && (await ask({ title: 'Pagar com pontos?', text: terms, yes: 'Usar meus pontos', no: 'Agora não' }));
  return agrees ? option : undefined;
}

const inParts = ({ kind, inInstalments }: PaymentSource) => inInstalments === true || kind === BALANCE_TYPES.CDC;

/** Choice of the payment source. */
export default function PaymentOptions(props: FlowProps) {
  const { draft, goTo } = useFlow(billFlow, props);
  const { options, paymentOptionSelected: chosen } = draft;
  const reais = useReais();

  async function select(option: PaymentSource) {
    const hindrance = hindranceOf(option, draft);
    if (hindrance) return KovAlert.description('Escolha outra forma de pagar, ou mude a conta.', hindrance);
    const source = await (option.kind === BALANCE_TYPES.PROGRAMA_PONTOS
      ? agreeToPoints(option, draft.amount)
      : askCardCode(option));
    if (source) goTo('PaymentDetail', { paymentOptionSelected: source });
  }

  function row(option: PaymentSource) {
    const { label, description, iconName } = describeSource(option, reais);
    const isChosen = sourceId(option) === sourceId(chosen);
    return (
      <ContainerLine
        key={sourceId(option)}
        accessibilityLabel={isChosen ? [label, description, 'escolhida'].filter(Boolean).join(', ') : undefined}
        onPress={() => void select(option)}
      >
        <LineBody
          label={label}
          description={description}
          prefixIconProps={{ name: iconName }}
          chevron={!isChosen}
          suffix={isChosen && <Icon name="check" />}
        />
      </ContainerLine>
    );
  }

  return (
    <ScreenContainer header="Forma de pagamento">
      {options.length === 0 && <Message iconName="wallet" title="Nenhuma forma de pagamento disponível agora" />}
      <CardRows title="À vista">{options.filter((option) => !inParts(option)).map(row)}</CardRows>
      <CardRows title="Em parcelas">{options.filter(inParts).map(row)}</CardRows>
    </ScreenContainer>
  );
}
