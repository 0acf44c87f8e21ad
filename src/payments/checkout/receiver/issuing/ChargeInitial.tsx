/*
 * First step of a charge: amount, description and the contract that receives the money. The
 * contract chosen here determines which payment kinds are loaded, and these go into the draft
 * together with the amount. While the contracts load, a loading screen is shown; a customer
 * without any is led to NotRegistered instead of the form.
 */
import { useEffect, useRef, useState } from 'react';
import { useAnswer } from '@/core/query';
import type { Cents } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { TextField } from '@/design-system/components/field/TextField';
import { Title } from '@/design-system/components/text/Title';
import { AmountField } from '@/journeys/amounts/AmountField';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Loaded } from '@/journeys/pages/Loaded';
import { LoadingScreen } from '@/journeys/pages/LoadingScreen';
import { CovenantLine } from '../covenant/CovenantLine';
import { covenantId, covenantOptions, pickCovenant, useOwnCovenant } from '../covenant/current';
import { loadKinds } from '../covenant/kinds';
import { NotRegistered } from '../covenant/NotRegistered';
import { Page } from '../shared/Page';
import { NEXT } from '../shared/words';
import { selectedKinds } from './draft';
import { type IssuingProps, useIssuing } from './flow';

/** Amount and description of the charge. */
export default function ChargeInitial(props: IssuingProps) {
  const { navigation } = props;
  const { draft, next } = useIssuing(props);
  // The charge keeps its own choice, starting from the draft's contract if it has one and
  // otherwise from the current one.
  const { query, covenant, choose } = useOwnCovenant(draft.covenantNumber);
  // Depends on the contract, so choosing another one loads its kinds anew. Null stands for no
  // contract yet.
  const kinds = useAnswer(loadKinds, covenant?.numeroConvenio ?? null);
  const [description, setDescription] = useState(draft.chargeName);

  // The caller may have passed a contract.
  const named = useRef(draft.covenantNumber).current;
  // `named` keeps the number from the first render. Submitting writes a contract into the draft,
  // and without the ref that change would run this effect again.
  useEffect(() => {
    if (named) pickCovenant({ numeroConvenio: named });
  }, [named]);

  /** The list of charges then shows the new one. */
  function chooseOther(id: string) {
    choose(id);
    // `choose` affects only this charge; `pickCovenant` also selects the contract for the session
    // and calls `bankChanged`.
    query.data?.filter((each) => covenantId(each) === id).forEach(pickCovenant);
  }

  function submit(chargeValue: Cents) {
    // The draft needs both the contract's number and its loaded kinds, so nothing is stored until
    // both are there.
    if (!covenant || !kinds.data) return;
    // `loadKinds` returns every kind unchecked, so earlier ticks are carried over by code. If Pix
    // and BOLETO were ticked and the new contract offers Pix and DEBITO, only Pix stays ticked.
    const ticked = selectedKinds(draft).map(({ paymentKindCode }) => paymentKindCode);
    void next({
      chargeValue,
      chargeName: description.trim(),
      covenantNumber: covenant.numeroConvenio,
      paymentKindsAvailableList: kinds.data.map((kind) => ({ ...kind, checked: ticked.includes(kind.paymentKindCode) })),
    });
  }

  // These returns must stay below all hooks, because React needs the same hooks in the same order
  // on each render.
  if (!query.data) return <LoadingScreen query={query} title="Nova cobrança" />;
  if (query.data.length === 0) return <NotRegistered navigation={navigation} />;
  return (
    <Page title="Nova cobrança" next={{ label: NEXT, disabled: !kinds.data }}>
      <ScreenForm onSubmit={(_, { chargeValue }) => submit(chargeValue)}>
        <Title>Quanto você quer cobrar?</Title>
        <AmountField
          name="chargeValue"
          accessibilityLabel="Valor"
          initialValue={draft.chargeValue}
          hint="Sem valor, quem paga escolhe quanto."
        />
        <TextField
          name="chargeDescription"
          label="Descrição"
          hint="Quem paga vê este texto"
          maxLength={60}
          value={description}
          onChangeText={setDescription}
          customValidation={(text = '') => (text.trim() ? '' : 'Diga a que se refere a cobrança')}
        />
      </ScreenForm>
      {covenant ? (
        <>
          <CovenantLine navigation={navigation} current={covenant} onSelectCovenant={(other) => choose(covenantId(other))} />
          <Loaded query={kinds} what="as formas de recebimento">
            {() => null}
          </Loaded>
        </>
      ) : (
        <RadioButtonGroup label="Em qual convênio você recebe?" options={covenantOptions(query.data)} onSelect={chooseOther} />
      )}
    </Page>
  );
}
