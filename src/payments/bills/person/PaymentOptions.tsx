import { Icon } from '@/design-system/components/icon/Icon';
import { ContainerLine } from '@/design-system/components/line/ContainerLine';
import { LineBody } from '@/design-system/components/line/LineBody';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { useReais } from '@/journeys/amounts/amounts';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Message } from '@/journeys/pages/Message';
import { askCardCode, BALANCE_TYPES, describeSource, type PaymentSource, sourceId } from '@/journeys/source';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { agreeToPoints } from './agreeToPoints';
import { hindranceOf } from './draft';
import { billFlow } from './flow';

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
