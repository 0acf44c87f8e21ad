/*
 * Lets the customer choose the account for a withdrawal, shows the totals and signs the order.
 * Contact data, savings variations and the expected days until the credit are loaded together, and
 * the choices made here are merged with the contact into one credit object. That object feeds the
 * details on the screen, the body of the request and, after signing, the result screen.
 */
import { useState } from 'react';
import { orFailure, useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Switch } from '@/design-system/components/choice/Switch';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { actionOf, headOf } from '@/journeys/movement/movement';
import { newIn } from '@/journeys/order/newIn';
import { sign } from '@/journeys/order/sign';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { PensionPage } from '../shared/PensionPage';
import { fullNameOf } from '../shared/plan';
import { ContactDetails } from './ContactDetails';
import { accountFacts, type Credit, filterAccount, getPhoneNumber, makeBodyRequisition, writeCreditDays } from './credit';
import { isResgateTotal, totalsOf, withdrawalFlow, withdrawalOf } from './flow';
import { confirmWithdrawnRequest, expectedCreditDate, getSavings, listWithdrawalRequests } from './operations';

async function load(numeroIdentificadorMatricula: string) {
  // The three requests run at the same time. The last two may fail without stopping the others; a
  // rejection by getPhoneNumber would fail the whole load.
  const [contact, { data: savings, failure }, { data: creditDays }] = await Promise.all([
    getPhoneNumber(),
    orFailure(getSavings()),
    orFailure(expectedCreditDate({ numeroIdentificadorMatricula })),
  ]);
  // Without the savings accounts, the money can still go to the current account.
  if (failure && KovUser.isContaPoupanca()) throw failure;
  // A failed savings request is passed on as lacksSavings, so the screen can say so instead of
  // looking as if there were no savings. A failure of the credit days isn't reported, and
  // creditDays is then undefined.
  return { contact, variations: filterAccount(savings?.listaPoupanca), lacksSavings: failure !== undefined, creditDays };
}

export default function WithdrawnConfirmation(props: FlowProps) {
  const { draft, finish } = useFlow(withdrawalFlow, props);
  const { item, simulation } = draft;
  const query = useAnswer(load, item.textoMatricula);
  // Where KovUser.isContaPoupanca() is true, savings is the starting choice and the switch below
  // isn't offered, so it stays that way.
  const [isPoupanca, setPoupanca] = useState(KovUser.isContaPoupanca());
  const [variation, setVariation] = useState<number>();
  const { contact, variations = [], creditDays } = query.data ?? {};
  // Undefined until the contact has loaded. Until then there's no button to go on, and withdraw
  // returns at once.
  const credit: Credit | undefined = contact && { ...contact, isPoupanca, variation };
  // True while savings is chosen and there are variations to pick from, but none is picked. The
  // account rows are hidden for that time, as they would describe an incomplete choice. With an
  // empty list there's nothing to pick, so nothing is missing.
  const lacksVariation = isPoupanca && variation === undefined && variations.length > 0;
  const movement = withdrawalOf(draft);

  async function withdraw() {
    if (!credit || !simulation) return;
    // Uses the number of the simulation in the draft, so the order matches the figures that the
    // customer has seen, including their own split between funds.
    const body = makeBodyRequisition(draft, simulation.numeroSimulacao, isResgateTotal(draft), credit);
    // Besides sending the order, this tells newIn how to recognise the request it creates: by its
    // id, and by having the same plan and gross amount. valorBruto is turned into cents first,
    // because draft.amount is in cents.
    const done = await sign({
      title: { ...movement, payee: fullNameOf(item) },
      leave: () => finish('WithdrawnRequests'),
      send: (password) => confirmWithdrawnRequest(body, password),
      ...newIn(
        listWithdrawalRequests,
        ({ numeroIdentificadorSolicitacao }) => numeroIdentificadorSolicitacao,
        ({ textoMatricula, valorBruto }) => textoMatricula === item.textoMatricula && Money.cents(valorBruto) === draft.amount,
      ),
    });
    // Without a result the customer stays here with their choices. Otherwise the request goes
    // along as element, without which the result screen shows nothing.
    if (done) finish('ResumeDone', { credit, creditDays, element: done.answer });
  }

  // The button belongs to the form: the name "variation" of the radio group is also the key under
  // which onError gets the message about a missing choice.
  return (
    <PensionPage title="Confirmar resgate" next={credit && { label: actionOf(movement) }}>
      <AmountHead amount={headOf(movement).amount} text={writeCreditDays(creditDays)} />
      <Loaded query={{ ...query, data: credit }}>
        {(chosen) => (
          <ScreenForm onSubmit={withdraw} onError={({ variation }) => KovAlert.alert(variation, 'ERROR', 'Atenção...')}>
            {query.data?.lacksSavings && <NotLoaded what="suas poupanças" />}
            {variations.length > 0 && !KovUser.isContaPoupanca() && (
              <CardRows>
                <Switch label="Receber na poupança" value={isPoupanca} onValueChange={setPoupanca} />
              </CardRows>
            )}
            {isPoupanca && variations.length > 0 && (
              <RadioButtonGroup
                name="variation"
                label="Variação"
                missing="Por favor, selecione uma variação."
                options={variations.map((each) => ({ id: String(each), label: `Variação ${each}` }))}
                selectedId={variation?.toString()}
                onSelect={(id) => setVariation(Number(id))}
              />
            )}
            <Details
              details={[
                ...fact('Plano', item.textoNomePlano),
                ...totalsOf(simulation?.listaDetalhe, draft.amount),
                ...(lacksVariation ? [] : accountFacts(chosen)),
              ]}
            />
            <ContactDetails credit={chosen} />
          </ScreenForm>
        )}
      </Loaded>
    </PensionPage>
  );
}
