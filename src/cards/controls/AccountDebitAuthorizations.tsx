/*
 * Lets the customer switch on automatic debit of the card's invoice and choose what else the bank
 * may debit. The switches change only local state. Nothing is sent until the footer button passes
 * the choices to setAutomaticDebit, and a success is announced before the screen closes.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { Switch } from '@/design-system/components/choice/Switch';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { CardRows } from '@/journeys/pages/CardRows';
import { type CardParams, debitedAccount, nameCard, useCard, WithCard } from '../store';
import { NO_AUTHORIZATIONS, setAutomaticDebit, tellAutomaticDebit } from './actions';

/** What the bank may debit besides the invoice. Everything is off at first. */
export default function AccountDebitAuthorizations({ navigation, route }: ScreenProps<CardParams>) {
  // Read here as well as through WithCard, because the footer and `confirm` are outside its
  // children. The button stays hidden until there is a card.
  const card = useCard(route.params);
  // Each switch copies the whole object and replaces one field, so the other choice survives.
  const [allowed, allow] = useState(NO_AUTHORIZATIONS);

  async function confirm() {
    // If the activation doesn't succeed, the screen stays open with the choices intact, and the
    // customer can try again.
    if (!card || !(await setAutomaticDebit(card, true, allowed))) return;
    tellAutomaticDebit(true);
    navigation.goBack();
  }

  return (
    <ScreenContainer header="Débito automático" footer={card && <Button label="Ativar débito automático" onPress={confirm} />}>
      <WithCard params={route.params}>
        {(card) => (
          <>
            <Title>E se faltar saldo no vencimento?</Title>
            <Paragraph>{`A fatura do ${nameCard(card)} sai da ${debitedAccount()}. Escolha o que mais você autoriza.`}</Paragraph>
            <CardRows>
              <Switch
                label="Usar o cheque especial"
                description="Sobre o valor usado incidem juros"
                value={allowed.indicadorDebitoChequeEspecial}
                onValueChange={(indicadorDebitoChequeEspecial) => allow({ ...allowed, indicadorDebitoChequeEspecial })}
              />
              <Switch
                label="Debitar depois do vencimento"
                description="Assim que houver saldo na conta"
                value={allowed.indicadorDebitoFaturaVencido}
                onValueChange={(indicadorDebitoFaturaVencido) => allow({ ...allowed, indicadorDebitoFaturaVencido })}
              />
            </CardRows>
          </>
        )}
      </WithCard>
    </ScreenContainer>
  );
}
