/*
 * Asks for the recipient's account and hands it on once the bank has been asked who owns it. The
 * way, the kind and the purpose are held together in `choices`, and they decide which fields are
 * shown. Picking a bank sets or clears the way, and for this bank also starts loading the
 * customer's savings accounts. On submission, the field values and the choices are merged into one
 * destination, which is looked up and then passed to onNext.
 */
import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { useChosen } from '@/journeys/asking/useChosen';
import { ACCOUNT_KINDS, AccountFields, isOwnBank } from '@/journeys/bank-account';
import { TabPage } from '@/journeys/pages/TabPage';
import { run } from '@/journeys/task/run';
import { MY_SAVINGS, type SavedDestination, TIPO_TRANSFERENCIA, type TransferFlowParameters, type Way } from '../draft';
import { findPurposes, loadVariations } from '../operations';
import { validateDestinationAccount } from './beneficiary';
import {
  type Choices,
  DEFAULT_VARIATION,
  destinationOf,
  type FormValues,
  kindsFor,
  transferBanks,
  withKind,
  withWay,
} from './choices';

interface Props {
  /** A saved transfer to complete. */
  saved?: SavedDestination;
  /**
   * Called after a submission for which `run` gave a result. The profile in it may be null or
   * empty.
   */
  onNext(parameters: TransferFlowParameters): void;
}

const { ted, doc } = TIPO_TRANSFERENCIA;
/**
 * The id doubles as the label and is stored as the way, so it must remain a value of
 * TIPO_TRANSFERENCIA.
 */
const ways = [ted, doc].map((id) => ({ id, label: id }));
const wayHints = { TED: 'Chega no mesmo dia útil.', DOC: 'Chega no próximo dia útil. Até R$ 4.999,99.' };

/** The recipient's account, at this bank or at another one (by TED or DOC). */
export function TransferDestinationForm({ saved, onNext }: Props) {
  // A saved kind is kept only if its way offers it: a payment account saved with DOC starts as a
  // current account. Without a saved way, withWay returns early and the kind stays as it was.
  const [choices, setChoices] = useState<Choices>(() =>
    withWay({ kind: saved?.tipoConta ?? ACCOUNT_KINDS.contaCorrente }, saved?.tipoTransferencia),
  );
  // Becomes true only through onBankChange. Until then, no savings accounts are requested and the
  // field for typing a variation stays hidden.
  const [isHere, setHere] = useState(false);
  // Held here and not in the field, so what was typed is still there when the customer switches to
  // another kind and back.
  const [variation, setVariation] = useState(saved?.variacaoDestino ?? DEFAULT_VARIATION);
  const { way, kind } = choices;
  const variations = useVariations(isHere);
  const [ownVariation, chooseVariation] = useChosen(variations, ({ id }) => id);

  // Lookup and destination are bundled so that a null profile still counts as a result: the
  // recipient may be unknown and the flow goes on. If `run` gives nothing, the form simply stays
  // open.
  async function submit(values: FormValues) {
    const formParameters = destinationOf(values, choices);
    const next = await run(async () => ({
      formParameters,
      profileUserDataParms: await validateDestinationAccount(formParameters),
    }));
    if (next) onNext(next);
  }

  return (
    <TabPage footer={<Button label="Continuar" onPressFormBehavior="submit" />}>
      <ScreenForm onSubmit={(values) => void submit(values as unknown as FormValues)}>
        <AccountFields
          initial={saved}
          banks={transferBanks}
          onBankChange={(bank) => {
            setHere(isOwnBank(bank));
            // This bank has no way. Changing from one other bank to another keeps a chosen DOC,
            // and coming from this bank starts with TED. Going through withWay also resets a kind
            // that the new way doesn't offer.
            setChoices((former) => withWay(former, isOwnBank(bank) ? undefined : (former.way ?? ted)));
          }}
          kindChoice={
            <>
              {way && (
                <SelectButtons
                  label="Enviar por"
                  hint={wayHints[way]}
                  options={ways}
                  checkedIds={new Set([way])}
                  onSelect={([id]) => id && setChoices(withWay(choices, id as Way))}
                />
              )}
              <SelectButtons
                name="tipoConta"
                label="Tipo de conta"
                options={kindsFor(way, isHere && variations.length > 0)}
                stacked
                checkedIds={new Set([kind])}
                onSelect={([chosen]) => chosen && setChoices(withKind(choices, chosen))}
              />
            </>
          }
          numbers={kind === MY_SAVINGS ? 'none' : kind === ACCOUNT_KINDS.pagamento ? 'branch optional' : 'both'}
          spokenHint="Clique para editar"
        />
        {isHere && kind === ACCOUNT_KINDS.poupanca && (
          <TextField
            name="variacaoDestino"
            label="Variação"
            type="digits"
            maxLength={2}
            required
            value={variation}
            onChangeText={setVariation}
          />
        )}
        {kind === MY_SAVINGS && (
          <SelectField
            name="variacaoDestino"
            label="Variação"
            required
            optionsList={variations}
            value={ownVariation?.id}
            onSelect={chooseVariation}
          />
        )}
        {way && <Purposes way={way} chosen={choices.purpose} onSelect={(purpose) => setChoices({ ...choices, purpose })} />}
      </ScreenForm>
    </TabPage>
  );
}

/** The customer's own savings accounts. If they can't be loaded, they can still be typed. */
function useVariations(enabled: boolean) {
  // While this is disabled, loading or failed, the list is empty. kindsFor then leaves out the
  // customer's own savings, so that kind can't be chosen without anything to pick from.
  const { data } = useAnswer(loadVariations, undefined, { enabled });
  // The variation is both the value and part of the label, as in "51 - Poupança".
  return (data?.variacoes?.opcoes ?? []).map(({ valor, texto }) => ({ id: valor, label: `${valor} - ${texto}` }));
}

/** If the list can't be loaded, the transfer is sent without a purpose. */
function Purposes({ way, chosen, onSelect }: { way: Way; chosen?: string; onSelect(code: string): void }) {
  // TED and DOC have separate operations, so changing the way asks for another list.
  const { data } = useAnswer(findPurposes[way]);
  // The purposes arrive in groups, which are joined into one list in the bank's order.
  const options = (data?.finalidades ?? []).flatMap(({ opcoes }) =>
    opcoes.map(({ valor, texto }) => ({ id: valor, label: texto })),
  );
  // This also covers the time while the list is loading, and it guarantees that `options[0]`
  // exists below. That first purpose is shown as selected without being stored in `choices`.
  if (options.length === 0) return null;
  return (
    <SelectField name="finalidade" label="Finalidade" optionsList={options} value={chosen ?? options[0].id} onSelect={onSelect} />
  );
}
