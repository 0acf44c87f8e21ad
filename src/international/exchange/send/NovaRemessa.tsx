/*
 * Collects the currency and the purpose of a transfer abroad. loadChoices fetches the choices and
 * drops currencies without a selling rate, and useAnswer passes the result to the form. The fields
 * work with string ids, so submit looks the chosen entries up again and hands the complete objects
 * to the flow. If the draft is marked as the customer's own account, the purpose list is neither
 * requested nor shown.
 */
import { KovError } from '@/core/errors';
import { useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { currencyDisplayName } from '../codes';
import { ExchangePage } from '../ExchangePage';
import { buscaMoedasRequest, NO_QUOTE } from '../operations';
import { SALE_ABROAD } from './dossier';
import { sendFlow } from './flow';
import { listarNaturezas } from './operations';

/** For the customer's own account, the bank knows the purpose. */
const loadChoices = async ({ isOwn }: { isOwn: boolean }) => {
  // Both requests run at the same time, and if one fails the whole load fails, so the form doesn't
  // open with half of its choices.
  const [currencies, natures] = await Promise.all([buscaMoedasRequest(SALE_ABROAD), isOwn ? [] : listarNaturezas(SALE_ABROAD)]);
  // A currency with a rate of 5.2 stays, and one with a rate of 0 is dropped.
  const quoted = currencies.filter(({ valorTaxaVenda }) => valorTaxaVenda > 0);
  // Fails the load instead of showing a required field that has nothing to choose from.
  if (quoted.length === 0) throw new KovError(NO_QUOTE);
  return { currencies: quoted, natures };
};

/** The customer chooses the currency and the purpose. */
export default function NovaRemessa(props: FlowProps) {
  const { draft, next } = useFlow(sendFlow, props);
  const query = useAnswer(loadChoices, { isOwn: Boolean(draft.isOwn) });

  function submit({ currency: code, nature: fact }: { currency?: string; nature?: string }) {
    const currency = query.data?.currencies.find(({ codigoMoedaEstrangeira }) => String(codigoMoedaEstrangeira) === code);
    const nature = query.data?.natures.find(({ codigoFatoOperacionalCambio }) => String(codigoFatoOperacionalCambio) === fact);
    // For an own account nature stays undefined, so the currency alone decides whether the flow
    // goes on.
    if (currency) void next({ currency, nature });
  }

  return (
    <ExchangePage
      progress={10}
      title={draft.isOwn ? 'Em qual moeda é a sua conta?' : 'O que você vai enviar?'}
      onSubmit={submit}
      footer={query.data && <Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <Loaded query={query}>
        {({ currencies, natures }) => (
          <>
            <SelectField
              name="currency"
              label="Moeda"
              required
              optionsList={currencies.map(({ codigoMoedaEstrangeira, nomeMoeda, siglaMoeda }) => ({
                id: String(codigoMoedaEstrangeira),
                label: `${currencyDisplayName(nomeMoeda)} (${siglaMoeda})`,
              }))}
            />
            {!draft.isOwn && (
              <RadioButtonGroup
                name="nature"
                label="Para que é o dinheiro?"
                required
                options={natures.map(({ codigoFatoOperacionalCambio, textoFatoOperacionalCambioReduzido }) => ({
                  id: String(codigoFatoOperacionalCambio),
                  label: textoFatoOperacionalCambioReduzido,
                }))}
              />
            )}
          </>
        )}
      </Loaded>
    </ExchangePage>
  );
}
