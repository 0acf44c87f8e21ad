/*
 * Shows the customer's tax refund and lets them choose where it is paid. One query fetches the
 * refund and asks whether it was taken in advance; from these two facts the screen draws a form, a
 * note that the destination is fixed, or a message that there is nothing to receive. The form
 * turns the chosen option into scheduling data and passes it with the refund to the next step of
 * the flow.
 */
import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { KovUser } from '@/core/user';
import { owesRefundAdvance } from '@/credit';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { AccountFields, type AccountValues, accountKinds } from '@/journeys/bank-account';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { accountName, SavingsNote, sourceId, useSources } from '@/journeys/source';
import { formatAccountAndBranch, refundAccountKind } from './account';
import { BY_PIX, elsewhere, ownAccount } from './destinations';
import { refundFlow } from './flow';
import { findRefund, listAllowedBanks, type Refund } from './operations';

export const HEADING = 'Restituição do IR';

/** The account may be another one than that in use. */
function placeOf(refund: Refund) {
  const kind = refundAccountKind(refund);
  // The number is added only for kinds that begin with 'conta': 'conta-corrente' with "123456"
  // gives "Conta corrente 12345-6", whereas Pix and another bank show just their name.
  const number = refund.numeroContaAgendamento;
  return number && /^conta/.test(kind) ? `${places[kind]} ${formatAccountAndBranch(number)}` : places[kind];
}

const places = { 'conta-corrente': 'Conta corrente', 'conta-poupanca': 'Poupança', 'outros-bancos': 'Outro banco', pix: 'Pix' };

/** If we don't know whether the refund was taken in advance, the customer can choose, and the bank decides. */
async function findChoice() {
  // Both requests run side by side. If the advance check fails, it counts as no advance, but if
  // findRefund fails, the whole query fails, because there would be nothing to show.
  const [{ restituicao: refund }, isAdvanced] = await Promise.all([findRefund(), owesRefundAdvance().catch(() => false)]);
  return { refund, mayChoose: refund !== undefined && !isAdvanced };
}

/** The customer's refund, and the choice of where to send it. */
export default function IRFRefundSchedule(props: FlowProps) {
  const query = useAnswer(findChoice);
  // The button sits in the footer, outside the form, and submits it through its form behavior. It
  // appears only if there is a choice, because otherwise no form is drawn.
  return (
    <ScreenContainer header={HEADING} footer={query.data?.mayChoose && <Button label="Continuar" onPressFormBehavior="submit" />}>
      <Loaded shape="amount" query={query}>
        {({ refund, mayChoose }) =>
          refund && mayChoose ? (
            <Destination {...props} refund={refund} />
          ) : refund ? (
            <>
              <RefundHead refund={refund} />
              <Note>
                Você antecipou esta restituição, por isso ela cai na sua conta e paga o empréstimo. Para receber em outro lugar,
                pague antes a antecipação.
              </Note>
            </>
          ) : (
            <Message
              iconName="money-note-coin"
              title="Nenhuma restituição a receber"
              text="Quando a Receita liberar a sua, você escolhe aqui onde recebe."
            />
          )
        }
      </Loaded>
    </ScreenContainer>
  );
}

/**
 * The amount is compared with undefined rather than tested for truth, so a refund of 0 would still
 * be shown.
 */
const RefundHead = ({ refund }: { refund: Refund }) => (
  <>
    {refund.valorRestituicao !== undefined && (
      <AmountHead
        amount={inReais(refund.valorRestituicao)}
        text={refund.anoExercicio !== undefined && `Restituição de ${refund.anoExercicio}`}
      />
    )}
    <Details details={[...fact('Previsão', refund.dataPrevistaPagamento), { label: 'Hoje cai em', value: placeOf(refund) }]} />
  </>
);

/**
 * Keeps the choice as an id, which is an account's sourceId, 'pix' or 'elsewhere'. The refund is
 * taken out of the props, so that useFlow gets only those of the flow.
 */
function Destination({ refund, ...props }: FlowProps & { refund: Refund }) {
  const { next } = useFlow(refundFlow, props, () => ({}));
  const sources = useSources();
  // Preselects the first of the customer's accounts. The function runs only on the first render,
  // so a later change of the sources doesn't move the choice.
  const [chosen, setChosen] = useState(() => sourceId(sources[0]));
  // The banks are requested only once 'Outro banco' is chosen, since the other options don't need
  // them.
  const banks = useAnswer(listAllowedBanks, undefined, { enabled: chosen === 'elsewhere' });

  function goOn(values: Record<string, unknown>) {
    if (chosen === 'elsewhere') {
      // The fields need the list of banks.
      if (!banks.data) return;
      // The form hands over untyped values; the cast relies on AccountFields being mounted, which
      // in turn needs the list checked just above.
      const account = values as unknown as AccountValues;
      return next({ refund, data: elsewhere(account), bankName: account.banco.texto });
    }
    if (chosen === 'pix') return next({ refund, data: BY_PIX });
    // The id is looked up among the current sources. If it matches none, nothing happens, rather
    // than another account being sent.
    const own = sources.find((source) => sourceId(source) === chosen);
    if (own) return next({ refund, data: ownAccount(own) });
  }

  return (
    <ScreenForm onSubmit={(values) => void goOn(values)}>
      <RefundHead refund={refund} />
      <RadioButtonGroup
        name="place"
        label="Onde você quer receber?"
        required
        selectedId={chosen}
        onSelect={setChosen}
        options={[
          ...sources.map((source) => ({
            id: sourceId(source),
            label: accountName(source),
            description: `Conta ${KovUser.conta}`,
          })),
          { id: 'pix', label: 'Pix', description: 'Na conta que tem seu CPF como chave' },
          { id: 'elsewhere', label: 'Outro banco', description: 'Só vale para conta sua' },
        ]}
      />
      <SavingsNote />
      {chosen === 'elsewhere' && (
        <Loaded query={banks} isPart>
          {(sections) => (
            <AccountFields
              banks={sections}
              otherBanks={listAllowedBanks}
              isHolderKnown
              kinds={accountKinds.slice(0, 2)}
              missingBank="Escolha o banco."
            />
          )}
        </Loaded>
      )}
    </ScreenForm>
  );
}
