/*
 * Pays money out of a bond into one of the customer's accounts, either all of it or an amount
 * typed in. The loaded data decides what is shown: bounds bring the field for the amount,
 * otherwise the full value stands there as text. On submit the amount is checked, confirmed in a
 * question and signed, and then the result replaces the screens before it. Throughout, typed
 * amounts are in cents and loaded ones in reais, so they are converted before they meet.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { type Cents, inReais, Money, writeMoney } from '@/core/text';
import { KovUser } from '@/core/user';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { CentsField } from '@/journeys/amounts/CentsField';
import { ask } from '@/journeys/asking/ask';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { actionOf, type Movement } from '@/journeys/movement/movement';
import { sign } from '@/journeys/order/sign';
import { fact } from '@/journeys/pages/fact';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { BALANCE_TYPES, type PaymentSource } from '@/journeys/source';
import { efetivarResgateParcial, efetivarResgateTotal } from '../operations';
import type { CreditAccount } from '../records';
import { showResult } from '../showResult';
import { redemptionDestinationText } from '../texts';
import { warn } from '../warn';
import { loadRedemption } from './queries';
import { amongTitleRequests, amountProblem, costOf, NO_ACCOUNT, rangeOf, redemptionRequest } from './redemption';

/** The insurer leaves out the check digits. Those of the account in use are known, and its savings have the same number. */
function writeAccount({ agencia, conta }: CreditAccount['contaSelecionada']): string {
  const { branch, number } = KovUser.numbers;
  // Compared as numbers, so that leading zeros make no difference: '0123' and '123' are the same
  // branch.
  const isInUse = Number(agencia) === Number(branch) && Number(conta) === Number(number);
  return isInUse ? `${KovUser.agencia} / ${KovUser.conta}` : `${agencia} / ${conta}`;
}

/**
 * The id joins branch, account and variation, because savings can share the first two with the
 * current account. redeem builds it again to find the chosen account, so both have to use this
 * function. A variation of zero isn't shown.
 */
const accountOption = ({ tipoConta, contaSelecionada: account }: CreditAccount) => ({
  id: `${account.agencia} ${account.conta} ${account.variacao}`,
  label: redemptionDestinationText(tipoConta),
  description: `${writeAccount(account)}${Number(account.variacao) ? ` · Variação ${account.variacao}` : ''}`,
});

/**
 * A missing variation becomes NaN and '0' becomes 0. Both count as no variation, and so as the
 * current balance.
 */
const sourceOf = ({ tipoConta, contaSelecionada: { variacao } }: CreditAccount): PaymentSource => ({
  kind: Number(variacao) ? BALANCE_TYPES.POUPANCA : BALANCE_TYPES.SALDO_DISPONIVEL,
  name: redemptionDestinationText(tipoConta),
  variation: Number(variacao) ? variacao : undefined,
});

/** Redeems a bond completely or partly, depending on the name of the route. */
export default function RedemptionScreen({ navigation, route }: ScreenProps<{ proposal: number }>) {
  // Also passed to loadRedemption. The form goes by bounds while the order goes by this flag, so
  // the two have to agree.
  const isPartial = route.name === 'ResgateParcial';
  const query = useAnswer(loadRedemption, { proposal: route.params.proposal, isPartial });
  const [cents, setCents] = useState<Cents>(0);
  const [accountId, setAccountId] = useState<string>();

  async function redeem() {
    const account = query.data?.listaConta.find((each) => accountOption(each).id === accountId);
    // Nothing is sent before the data has loaded or when no listed account has the chosen id.
    if (!query.data || !account) return;
    const { holder, bounds, valorResgate } = query.data;
    // In a full redemption the typed cents stay unused, and the loaded value in reais is
    // converted, so that all later steps work with cents.
    const amount = isPartial ? cents : Money.cents(valorResgate);
    // Without bounds there is nothing to check, and problem stays undefined.
    const problem = bounds && amountProblem(amount, bounds);
    if (problem) return warn(problem);

    const destination = redemptionDestinationText(account.tipoConta);
    const movement: Movement = { does: 'redeem', amount, payee: `Título ${holder.proposal}`, source: sourceOf(account) };
    const cost = costOf(amount, query.data);
    // The bond can lose more than is paid out. For an amount of 9000 cents and a cost of 10000,
    // the question says that about R$ 100,00 leaves the bond. With equal values the sentence is
    // left out, and a full redemption doesn't use it, as its text says that the bond ends.
    const loss = cost > amount ? `Como o prazo não acabou, saem do título cerca de ${writeMoney(cost)}. ` : '';
    const text = `${destination}. ${isPartial ? `${loss}O restante continua guardado.` : 'O título é encerrado e deixa de concorrer.'}`;
    // Asked before signing, so that answering no leaves the form as it was and sends nothing.
    if (!(await ask({ title: `${actionOf(movement)}?`, text, yes: 'Resgatar', no: 'Voltar' }))) return;
    // Both operations take the same request. The one for a full redemption gets no amount.
    const send = isPartial ? efetivarResgateParcial : efetivarResgateTotal;
    const done = await sign({
      title: movement,
      // The bond lists what has been redeemed from it.
      leave: navigation.goBack,
      // The full order leaves the amount undefined, so the value isn't set by what the screen
      // loaded earlier.
      send: (password) => send(redemptionRequest(holder, account, isPartial ? amount : undefined), password),
      ...amongTitleRequests(holder, ({ valor }) => Money.cents(valor) === amount),
    });
    if (!done) return;
    // Each fact is spread because fact returns a list.
    const details = [...fact('Destino', destination), ...fact('Protocolo', done.answer.numeroProtocolo)];
    // Prefers the amount in the answer, which is in reais, and uses the one in cents from here if
    // there is none. The test is for undefined, so an answered zero would still be shown.
    showResult(
      {
        title: 'Resgate feito',
        amount: done.answer.valor === undefined ? writeMoney(amount) : inReais(done.answer.valor),
        details,
      },
      navigation,
    );
  }

  // The button waits for the data, since redeem can do nothing without it. The note about the
  // early loss shows only if the redemption value is below the balance, and its wording depends on
  // whether an amount is typed.
  return (
    <ScreenContainer
      header={isPartial ? 'Resgate parcial' : 'Resgate total'}
      footer={query.data && <Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <Loaded shape="amount" query={query}>
        {({ bounds, valorSaldo, valorResgate, listaConta }) => (
          <ScreenForm onSubmit={redeem} onError={() => warn(NO_ACCOUNT)}>
            {bounds ? (
              <CentsField
                name="valorResgateParcial"
                label="Valor a resgatar"
                hint={rangeOf(bounds)}
                cents={cents}
                onChange={setCents}
              />
            ) : (
              <AmountHead amount={inReais(valorResgate)} text="é o que você recebe hoje" />
            )}
            {valorResgate < valorSaldo && (
              <Note>
                {bounds
                  ? 'Antes do fim do prazo, sai do título mais do que você recebe.'
                  : `Antes do fim do prazo, o resgate é menor do que os ${inReais(valorSaldo)} guardados.`}
              </Note>
            )}
            <RadioButtonGroup
              label="Onde quer receber?"
              options={listaConta.map(accountOption)}
              selectedId={accountId}
              onSelect={setAccountId}
              missing={NO_ACCOUNT}
            />
          </ScreenForm>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
