/*
 * Asks for the destination country and checks that it accepts the currency of the order. submit
 * finds the chosen country in the loaded list, and checked compares the currencies before it
 * returns the new dossier. The flow goes on only if that check gives a result. The country's IBAN
 * indicator is stored together with its code, because the account screen later chooses its fields
 * by both.
 */
import { useState } from 'react';
import { KovError } from '@/core/errors';
import { useAnswer } from '@/core/query';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { currencyDisplayName } from '../../codes';
import { ExchangePage } from '../../ExchangePage';
import { sendFlow } from '../flow';
import { type Country, findCurrenciesOf, listarPaises } from '../operations';

/** The customer chooses the destination country. Some countries only accept certain currencies. */
export default function PaisSelecao(props: FlowProps) {
  const { draft, next } = useFlow(sendFlow, props);
  const query = useAnswer(listarPaises);
  const { dossier, currency } = draft;
  // Starts with the country from the dossier, as text, because the options have string ids.
  const [chosen, setChosen] = useState(dossier.codigoPaisDestino?.toString());

  async function checked({ codigoPais, nomePais, indicadorExigenciaCodigoIban }: Country) {
    // If the list can't be loaded, or contains no codes, the bank checks the currency when the order is sent.
    const allowed = await findCurrenciesOf(codigoPais).catch(() => []);
    // An entry without a code matches any order. For an order in currency 3, the codes 1 and 2
    // give false, while 1 and undefined give true.
    const isAllowed = allowed.some(({ codigoMoedaEstrangeira: code }) =>
      [undefined, dossier.codigoTipoMoedaOperacao].includes(code),
    );
    // An empty list says nothing about the currency, so it must not lead to a refusal.
    if (allowed.length > 0 && !isAllowed)
      throw new KovError(
        `${nomePais} não recebe remessas em ${currencyDisplayName(currency?.nomeMoeda ?? '')}. Volte e escolha outra moeda.`,
      );
    // Both values are replaced at once. Keeping the indicator of an earlier country would ask for
    // the wrong kind of account number.
    return { dossier: { ...dossier, codigoPaisDestino: codigoPais, indicadorExigenciaCodigoIban } };
  }

  async function submit({ country: code }: { country?: string }) {
    const country = query.data?.find(({ codigoPais }) => String(codigoPais) === code);
    // The check runs inside run, and its error keeps the flow from reaching next. Without a
    // matching country nothing is requested.
    const ready = country && (await run(() => checked(country)));
    if (ready) await next(ready);
  }

  return (
    <ExchangePage
      progress={50}
      title={draft.isOwn ? 'Em que país fica a sua conta?' : 'Para que país vai o dinheiro?'}
      onSubmit={(values) => void submit(values)}
      footer={query.data && <Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <Loaded query={query}>
        {(list) => (
          <SelectField
            name="country"
            label="País de destino"
            searchHint="Buscar país"
            required
            value={chosen}
            onSelect={setChosen}
            optionsList={list.map(({ codigoPais, nomePais }) => ({ id: String(codigoPais), label: nomePais }))}
          />
        )}
      </Loaded>
    </ExchangePage>
  );
}
