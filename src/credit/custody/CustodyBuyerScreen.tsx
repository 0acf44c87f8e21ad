/*
 * Lets the seller choose which of one buyer's purchase orders to bring forward, as the first step
 * of the custody flow. The buyer comes from the draft, the orders are loaded for that buyer's
 * contract number, and the chosen order goes back into the draft for the simulation. Radio buttons
 * work with text ids, so order numbers are converted to strings, and the whole order is looked up
 * again on selection.
 */
import { withSlashes } from '@/core/date';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { CreditPage } from '../shared/CreditPage';
import { custodyFlow, HEADING } from './flow';
import { loadInfoOrders } from './operations';

const SELECT_VALUE = 'Escolha o valor que você quer antecipar.';

const warn = (text: string) => KovAlert.alert(text, 'WARNING', '', null, ['FECHAR'], null, false, 'interface-alert-diamond');

export default function CustodyBuyerScreen(props: FlowProps) {
  const { draft, change, next } = useFlow(custodyFlow, props);
  const { numeroContratoParticipanteComprador, nomeParticipanteComprador, valorOrdemCompra } = draft.buyer;
  const query = useAnswer(loadInfoOrders, { numeroContratoParticipanteComprador });
  // The button can be pressed without a selection and then explains what is missing. Later steps
  // read the order's number and value from the draft, so the flow must not go on without it.
  const goOn = () => (draft.itemSelected ? void next() : warn(SELECT_VALUE));
  return (
    <CreditPage
      heading={HEADING}
      progress={25}
      title="Qual ordem quer antecipar?"
      footer={query.data?.length ? <Button label="Continuar" onPress={goOn} /> : null}
    >
      <Details details={[{ label: nomeParticipanteComprador, value: inReais(valorOrdemCompra) }]} />
      <Loaded query={query} empty={<Note>Este comprador não tem mais ordens disponíveis.</Note>}>
        {(orders) => (
          <RadioButtonGroup
            options={orders.map(({ numeroOrdem, valorOrdem, dataVencimento }) => ({
              id: String(numeroOrdem),
              label: inReais(valorOrdem),
              description: `Ordem ${numeroOrdem}, vence em ${withSlashes(dataVencimento)}`,
            }))}
            selectedId={draft.itemSelected && String(draft.itemSelected.numeroOrdem)}
            onSelect={(id) => change({ itemSelected: orders.find(({ numeroOrdem }) => String(numeroOrdem) === id) })}
          />
        )}
      </Loaded>
    </CreditPage>
  );
}
