/*
 * Lets the customer pick one instalment that the bank allows to be postponed, shows its new date
 * and value, and sends the signed request. The screen works outside the repayment flow: it takes
 * the contract number from the route and keeps only the selected id as state. The offer behind
 * that id supplies the details, the request and the check on whether the skip took effect.
 */
import { useState } from 'react';
import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { sign } from '@/journeys/order/sign';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { CreditPage } from '../shared/CreditPage';
import { convertNumberOperation } from '../shared/format';
import { keyOf } from './draft';
import { listSkippable, loadList, type SkipOffer, skipInstalment } from './operations';

/** Moves one of the next instalments to the end of the contract. */
export default function SkipInstallment({ navigation, route }: ScreenProps<{ numberOperation: string }>) {
  const key = keyOf(route.params);
  const query = useAnswer(listSkippable, key);
  const [id, setId] = useState<string>();
  const offers = query.data?.listaParcela ?? [];
  // The radio group works with string ids, so the number is converted for the comparison. Because
  // the offer is looked up at each render, it follows reloaded data and becomes undefined if the
  // instalment is no longer offered, which also makes submitting do nothing.
  const chosen = offers.find(({ numeroParcela }) => String(numeroParcela) === id);

  async function skip(offer: SkipOffer) {
    const { numeroParcela, dataVencimentoParcela, dataNovoVencimento } = offer;
    // Both ways to succeed give a SkipOffer: the answer to the request, or the original offer when
    // lookUp finds that the skip has happened. The code below can therefore read the new date in
    // either case.
    const done = await sign({
      title: `Pular a parcela ${numeroParcela} (empréstimo ${convertNumberOperation(route.params.numberOperation)})`,
      leave: () => navigation.goBack(),
      send: (password) => skipInstalment({ ...key, numeroParcela }, password),
      // The following instalments get new numbers, but only the skipped one has moved from its month to the end.
      async lookUp() {
        // A fresh list is loaded, because the offers on this screen describe the state before the
        // request. An answer without a list counts as no dates, and so as not skipped.
        const days = (await loadList(key)).listaParcela?.map((each) => each.dataVencimentoParcela) ?? [];
        // Both conditions are needed. If the instalment of 10.03.2025 moves to 10.12.2025, the
        // list must contain the December date and no longer the March one; a list with both, or
        // with neither, gives undefined.
        return days.includes(dataNovoVencimento) && !days.includes(dataVencimentoParcela) ? offer : undefined;
      },
    });
    if (!done) return;
    navigation.goBack();
    showToast({ message: `A parcela ficou para ${withSlashes(done.answer.dataNovoVencimento)}` });
  }

  return (
    <CreditPage
      heading="Pular Parcela"
      text="A parcela ganha um novo vencimento, com os juros do período."
      onSubmit={() => void (chosen && skip(chosen))}
      footer={offers.length > 0 && <Button label="Pular parcela" onPressFormBehavior="submit" />}
    >
      <Loaded
        query={query}
        listIn={() => offers}
        empty={{ iconName: 'calendar-empty', title: 'Nenhuma parcela pode ser pulada agora' }}
      >
        {() => (
          <RadioButtonGroup
            name="numeroParcela"
            label="Qual parcela você quer pular?"
            required
            options={offers.map((offer) => ({
              id: String(offer.numeroParcela),
              label: withSlashes(offer.dataVencimentoParcela),
              value: inReais(offer.valorParcela),
            }))}
            selectedId={id}
            onSelect={setId}
          />
        )}
      </Loaded>
      {chosen && (
        <Details
          details={[
            ...fact('Novo vencimento', withSlashes(chosen.dataNovoVencimento)),
            ...fact('Novo valor', inReais(chosen.valorNovoParcela)),
            ...fact('Seguro do empréstimo', 'Se houver, pode não cobrir o novo prazo'),
          ]}
        />
      )}
    </CreditPage>
  );
}
