/*
 * Presents the plan in the draft before payment: its price and term, the prizes of its draws, and
 * rows that open further information. The screen only reads the draft, and its footer button moves
 * the flow on. The draws are the one thing loaded on arrival; everything behind the rows is
 * requested when a row is pressed.
 */
import { useAskedOnce } from '@/core/query';
import { capitalizeFirst, writeMonths } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { showDocument } from '@/journeys/documents/showDocument';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { consultTermsAndConditions, getSweepstakesList } from '../sale';
import { formatCapMoney } from '../texts';
import { CapFlow } from './flow';
import { openHiringForm, showContacts, showFullRedemption } from './information';

/** The details of a plan, shown before payment. */
export default function PlanScreen(props: FlowProps) {
  const { draft, next } = useFlow(CapFlow, props);
  const { plan, sale } = draft;
  const item = plan.codigoItemComercializacao;
  // Only the draws are shown through Loaded, so the price, the rows and the footer button don't
  // wait for them.
  const draws = useAskedOnce(() => getSweepstakesList(item, sale), { of: item });
  // The conditions are looked up by codigoPlano, but the draws by codigoItemComercializacao. The
  // two codes can't be swapped.
  const showConditions = () =>
    showDocument(() => consultTermsAndConditions(plan.codigoPlano, sale), { fileName: 'Condições gerais.pdf' }, props.navigation);
  // One number serves two texts: for a single payment it is how long the money is kept, for a
  // monthly plan how long the customer pays.
  const months = writeMonths(plan.valorPrazoPagamento);
  return (
    <ScreenContainer
      header={capitalizeFirst(plan.nomePlanoReduzido)}
      footer={<Button label="Escolher o pagamento" onPress={() => next()} />}
    >
      <AmountHead
        amount={formatCapMoney(plan.valorParcela)}
        text={draft.isSingle ? `de uma só vez, guardados por ${months}` : `por mês, durante ${months}`}
      />
      <Loaded query={draws} what="os sorteios">
        {({ listaSorteio = [] }) => (
          <Details
            title="Você concorre a"
            details={listaSorteio.flatMap((draw) => fact(draw.textoSorteio ?? 'Sorteio', formatCapMoney(draw.valorPremio)))}
          />
        )}
      </Loaded>
      <CardRows title="Antes de contratar">
        <NavigationLine label="Como funciona o resgate" onPress={showFullRedemption} />
        <NavigationLine label="Condições gerais" onPress={showConditions} />
        <NavigationLine label="Formulário de contratação" onPress={() => openHiringForm(draft)} />
        <NavigationLine label="Fale com a Tallir" onPress={showContacts} />
      </CardRows>
    </ScreenContainer>
  );
}
