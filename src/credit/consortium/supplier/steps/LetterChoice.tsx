/*
 * Lets the customer tick the credit letters that will pay for the purchase and shows their total
 * worth as the ticks change. Ticks are kept on this screen as ids and turned into full letters
 * from the bank's current list. The draft gets them only when the customer advances.
 */
import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { writeMoney } from '@/core/text';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { CreditPage } from '../../../shared/CreditPage';
import { ConsortiumTexts as Texts } from '../../constants';
import { assetName } from '../../quotas/quota';
import { supplierFlow } from '../flow';
import { valueOfLetters, worthOf } from '../letters';
import { listCreditLetters } from '../operations';
import type { CreditLetter } from '../records';

/**
 * The authorisation number as text. It ties a checkbox to its letter and a letter in the draft to
 * the same one in a fresh list, so both sides must go through this function.
 */
const idOf = ({ numeroAutorizacaoFaturamento }: CreditLetter) => String(numeroAutorizacaoFaturamento);

const optionOf = (letter: CreditLetter) => ({
  id: idOf(letter),
  label: `${assetName(letter)}, ${writeMoney(worthOf(letter))}`,
  description: `Carta ${idOf(letter)}, grupo ${letter.codigoGrupo}, cota ${letter.numeroCota}`,
});

export default function CreditLetterChoice(props: FlowProps) {
  const { draft, next } = useFlow(supplierFlow, props);
  // An answer without a list counts as no letters.
  const query = useAnswer(listCreditLetters, undefined, { select: ({ listaCartaCredito = [] }) => listaCartaCredito });
  const { data: letters = [] } = query;
  // Undefined means that no box has been touched yet, which is not the same as an empty set. Once
  // the customer unticks everything, the empty set stays and the preselection below doesn't come
  // back.
  const [checked, setChecked] = useState<Set<string>>();
  // If the customer has only one letter, it is already selected.
  const ids = checked ?? new Set((letters.length === 1 ? letters : draft.letters).map(idOf));
  // Ids that the bank no longer lists drop out here. If the draft holds letters 11 and 12 and the
  // list now has 12 and 13, only 12 is chosen, and its record is the newly loaded one.
  const chosen = letters.filter((letter) => ids.has(idOf(letter)));
  return (
    <CreditPage
      heading={draft.purpose.nomeTipoPagamento}
      title="Quais cartas você quer usar?"
      footer={<Button label={Texts.ADVANCE_TEXT} disabled={chosen.length === 0} onPress={() => void next({ letters: chosen })} />}
    >
      <Loaded
        shape="amount"
        query={query}
        empty={{
          iconName: 'coins',
          title: 'Você ainda não tem carta de crédito para usar',
          text: 'Ela vem quando uma cota sua é contemplada, por sorteio ou lance.',
          action: { label: 'Ver minhas cotas', opens: 'ConsortiumQuotas' },
        }}
      >
        {(all) => (
          <>
            <AmountHead amount={writeMoney(valueOfLetters(chosen))} text="de crédito para esta compra" />
            <CheckboxGroup
              accessibilityLabel="Cartas de crédito"
              options={all.map(optionOf)}
              checkedIds={ids}
              onCheck={setChecked}
            />
          </>
        )}
      </Loaded>
    </CreditPage>
  );
}
