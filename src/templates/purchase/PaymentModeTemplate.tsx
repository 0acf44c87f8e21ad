// biome-ignore-all lint/suspicious/noArrayIndexKey: what the server describes has no identifier but its place
import { useEffect, useState } from 'react';
import { useAnswer } from '@/core/query';
import { persisted, plain } from '@/core/storage';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { useReais } from '@/journeys/amounts/amounts';
import { useChosen } from '@/journeys/asking/useChosen';
import { loadBalances } from '@/journeys/balances/loadBalances';
import type { BalanceRecord } from '@/journeys/balances/types';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { KovText } from '@/ui-kit/basics/KovText';
import { usePerformer } from '../actions/screen';
import type { TemplateProps } from '../description/configuration';
import { asText } from '../description/reading';
import { Frame } from '../frame/Frame';
import { useChosenValues, useNeededValue } from '../frame/gathering';
import { TemplateHostScreen } from '../frame/TemplateHostScreen';
import { rowsOf } from '../lists/TemplateItemList';
import { TemplateListItem } from '../lists/TemplateListItem';
import { checkoutOptions, creditCardAction, idOf } from './payment-options';

/**
 * Marks that the card option has been pressed. `changeOptions` sets it, and `PaymentOptions` reads
 * it when it mounts.
 */
const cardTrial = persisted('CREDIT_CARD_CHECKOUT_BOTTOM_SHEET', plain, 'device');

/**
 * Shows what is being bought, and lets the customer choose how to pay. The choice is sent as `paymentMode`, for savings with an
 * additional `paymentCode`.
 */
export function PaymentModeTemplate({ params: { listProps, disclaimerText, bottomSheetKey, isLoading } }: TemplateProps) {
  const query = useAnswer(loadBalances);
  // A record of null counts as an answer; undefined means that the balances haven't arrived.
  const isKnown = query.data !== undefined;
  useNeededValue('paymentMode', isKnown ? 'Escolha como pagar.' : 'Suas formas de pagamento ainda não apareceram.');
  // This return has to stay below the hooks, since React needs them in the same order at each
  // render.
  if (isLoading === true) return <TemplateHostScreen />;
  return (
    <Frame>
      <CardRows title={asText(listProps?.title)}>
        {rowsOf(listProps).map((item, index) => (
          <TemplateListItem key={index} item={item} />
        ))}
      </CardRows>
      <SectionHeading>Modo de pagamento</SectionHeading>
      <Loaded query={query} isPart>
        {(record) => <PaymentOptions record={record} bottomSheetKey={bottomSheetKey} />}
      </Loaded>
      {disclaimerText ? (
        <KovText small secondary convertHtml>
          {String(disclaimerText)}
        </KovText>
      ) : null}
    </Frame>
  );
}

/**
 * Turns the balances into radio buttons. The card is displayed among the options but isn't offered
 * as a lasting choice: pressing it opens a sheet and then disables it.
 */
function PaymentOptions({ record, bottomSheetKey }: { record: BalanceRecord | null; bottomSheetKey?: string }) {
  const performer = usePerformer();
  const [wasCardTried, setCardTried] = useState(false);
  // The mark is read asynchronously, so the card may be enabled at first. `void` keeps the promise
  // from being returned to React, which expects a cleanup function or nothing.
  useEffect(() => void cardTrial.get().then((mark) => mark && setCardTried(true)), []);

  const options = checkoutOptions(record, wasCardTried, useReais());
  // Leaving the card out here keeps `useChosen` from getting it as a candidate.
  const usable = options.filter(({ type }) => type !== 'CARTAO_CREDITO');
  // The options are rebuilt at each render, so the choice goes by `idOf`, such as 'POUPANCA 12'
  // for savings with the code 12, rather than by object.
  const [chosen, choose] = useChosen(usable, idOf);
  useChosenValues({ paymentMode: chosen?.type, paymentCode: chosen?.code });

  function changeOptions(id: string) {
    // The card has no code, so its id is just its type.
    if (id !== 'CARTAO_CREDITO') return choose(id);
    void performer.executeAction(creditCardAction(bottomSheetKey));
    // The stored mark covers later mounts and the state covers this one: it renames the card to
    // 'Cartão de crédito (Em breve)' and disables it at once.
    void cardTrial.set('true');
    setCardTried(true);
    choose();
  }

  return (
    <RadioButtonGroup
      required
      name="paymentMode"
      accessibilityLabel="Modo de pagamento"
      options={options.map((each) => ({
        id: idOf(each),
        label: each.title,
        description: each.description,
        disabled: each.disabled,
      }))}
      selectedId={chosen ? idOf(chosen) : ''}
      onSelect={changeOptions}
    />
  );
}
