/*
 * Lets the holder of a card without an account type another delivery address. Eight digits of a
 * postcode start a search, whose answer supplies the street, the city code and the kinds of
 * property, and makes the other fields appear. Postcode, street and kind are kept in a draft
 * because they are needed while typing, whereas the rest is read from the form's values on
 * submission. After a successful save the form goes back, and the screen below has to show the new
 * address.
 */
import { customerText, KovError } from '@/core/errors';
import { useAnswer } from '@/core/query';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import type { Values } from '@/design-system/form';
import { isRefusedQuestion } from '@/journeys/task/refused';
import { retry } from '@/journeys/task/retry';
import { run } from '@/journeys/task/run';
import { type TaskProps, useTask } from '../../core/useTask';
import { FormStep } from '../form/FormStep';
import { idOf, optionsOf } from '../form/options';
import { useDraft } from '../form/useDraft';
import { executeAddressData, executeRegisterAddress } from './operations';

/**
 * Spaces alone don't count as an entry.
 */
const filled = { customValidation: (text: string) => (text.trim() ? '' : 'Campo obrigatório.') };

async function searchZipCode(cep: string) {
  const found = (await executeAddressData({ cep })).consultaCartaoCorrentista.dadosConsultaEndereco;
  // An answer without address data becomes an error, so that an unknown postcode shows up at the
  // field like other failures of the search.
  if (!found) throw new KovError('CEP inválido', { nothingDone: true });
  return found;
}

/** Asks for a different address for a card without an account, then returns to the screen that opened this one. */
export default function CardAddressForm(props: TaskProps<{ titleCep?: string }>) {
  const task = useTask(props);
  const { draft, typed, chosen } = useDraft({ cep: '', rua: '', imovel: '' });
  // '01310-100' becomes '01310100', which has the 8 digits that start the search. With fewer, the
  // question is null.
  const cep = draft.cep.replace('-', '');
  const query = useAnswer(searchZipCode, cep.length === 8 ? cep : null);
  const found = query.data;
  const kinds = optionsOf(found?.tiposPropriedade, 'codigoTipoPropriedade', 'textoTipoPropriedade');
  // Takes the second kind as the default, or the first if there is just one. With no kinds both
  // are undefined.
  const [first, second = first] = found?.tiposPropriedade ?? [];
  // The customer's choice counts as long as the current postcode offers it. If kinds 1 and 2 are
  // offered and nothing has been chosen, the result is 2. If a new postcode offers just kind 1, an
  // earlier choice of 2 gives way to 1.
  const kind = kinds.find(({ id }) => id === draft.imovel)?.id ?? idOf(second?.codigoTipoPropriedade);

  async function confirm({ numero, complemento, bairro }: Values) {
    // The button can be pressed before a search has succeeded, and then there is no city code to
    // send.
    if (!found) return;
    const { protocol } = task.client;
    // The street from the search goes before the typed one, so a street typed for an earlier
    // postcode isn't sent by mistake.
    const place = { cep, logradouro: found.logradouro || draft.rua, codigoMunicipio: found.codigoMunicipio };
    // Without a kind, `Number` gives NaN or 0, and the field is left out.
    const own = { numero, complemento, bairro, tipoPropriedade: Number(kind) || undefined };
    // Goes back only after a successful save. After a failure the customer stays here with the
    // entries intact.
    if (await run(() => executeRegisterAddress({ ...place, ...own, numeroProtocolo: protocol }))) task.navigation.goBack();
  }

  return (
    <FormStep task={task} title={task.params.titleCep} button="Salvar endereço" onSubmit={confirm}>
      <TextField
        {...typed('cep')}
        label="CEP"
        type="cep"
        required
        error={query.error ? customerText(query.error) : undefined}
        hint={query.isFetching ? 'Buscando o endereço…' : found?.logradouro}
      />
      {query.error && !isRefusedQuestion(query.error) && (
        <Button {...retry(query.error, query.refetch)} kind="transparent" size="small" />
      )}
      {found && (
        <>
          {!found.logradouro && <TextField {...typed('rua')} label="Rua, avenida ou quadra" maxLength={60} {...filled} />}
          <TextField name="numero" label="Número" maxLength={10} {...filled} />
          <TextField name="complemento" label="Complemento" maxLength={30} {...filled} />
          <TextField name="bairro" label="Bairro" maxLength={40} {...filled} />
          {kinds.length > 0 && <SelectField {...chosen('imovel')} value={kind} label="Tipo de imóvel" optionsList={kinds} />}
        </>
      )}
    </FormStep>
  );
}
