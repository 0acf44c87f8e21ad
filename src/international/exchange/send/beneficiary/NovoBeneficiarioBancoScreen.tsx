/*
 * Asks for the account details that the destination country needs. verificaOpcoesDeBanco yields a
 * form code, and bankForms turns it into the title, the fields and the help subject. On submit the
 * typed codes are cleaned, an account at the Kov EUA unit is checked, and the dossier is saved
 * with the new bank details in place of the old ones.
 */
import { useAskedOnce } from '@/core/query';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { tell } from '@/journeys/asking/ask';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { ExchangePage } from '../../ExchangePage';
import { NO_BANK } from '../dossier';
import { sendFlow } from '../flow';
import { listarAjudaBanco } from '../operations';
import { saveDossier } from '../save';
import { BankForm, bankForms, readCode, verificaOpcoesDeBanco } from './bank-forms';
import { checkOwnUnit } from './checkOwnUnit';

/**
 * Shows the bank's help text for a subject. If the request yields nothing, no dialog opens.
 */
async function explain(textoAssunto: string) {
  const help = await run(() => listarAjudaBanco({ textoAssunto }));
  if (help) tell({ title: help.textoTitulo, text: help.textoAjuda });
}

/** The beneficiary's account. The fields depend on the country. */
export default function NovoBeneficiarioBancoScreen(props: FlowProps) {
  const flow = useFlow(sendFlow, props);
  const { draft } = flow;
  const { codigoPaisDestino, indicadorExigenciaCodigoIban } = draft.dossier;
  // The list in "of" names the three draft values that verificaOpcoesDeBanco decides by. If that
  // function starts to read another value, it belongs here too.
  const query = useAskedOnce(() => verificaOpcoesDeBanco(draft), {
    of: [codigoPaisDestino, indicadorExigenciaCodigoIban, draft.codigoControleBancoEstadoUnidos],
  });

  async function submit(values: Record<string, string | undefined>) {
    const { fields } = bankForms[query.data as number];
    // Builds the entries from the form's own fields, so other values are ignored. "ab 12.34"
    // becomes "AB1234", and an optional field left blank becomes undefined instead of an empty
    // text.
    const typed = Object.fromEntries(fields.map(({ name }) => [name, readCode(values[name]) || undefined]));
    const textoComplementoDossie =
      query.data === BankForm.KOV_EUA ? await checkOwnUnit(typed.numeroContaBeneficiario ?? '') : undefined;
    // Only false means that the customer wants to correct the number. Undefined also occurs for
    // the other forms and after a failed check, and must not stop the saving.
    if (textoComplementoDossie === false) return;
    // NO_BANK is spread before the typed values, so that details from a previously used form are
    // cleared without wiping the new ones.
    await saveDossier(flow, { ...draft.dossier, ...NO_BANK, ...typed, textoComplementoDossie }, {});
  }

  // The code is compared with undefined, because OTHER_US_BANK is 0 and a plain truth test would
  // hide its title and button.
  return (
    <ExchangePage
      progress={75}
      title={query.data === undefined ? undefined : bankForms[query.data].title}
      onSubmit={(values) => void submit(values)}
      footer={query.data !== undefined && <Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <Loaded query={query}>
        {(code) => (
          <>
            {bankForms[code].fields.map(({ name, label, hint, isOptional, maxLength, problem }) => (
              <TextField
                key={name}
                name={name}
                label={label}
                hint={hint}
                keyboard="capitals"
                required={!isOptional}
                // Leaves room for blanks, because customers type the code in groups.
                maxLength={maxLength + 8}
                customValidation={(text: string) => (readCode(text) ? problem(readCode(text)) : '')}
              />
            ))}
            <Button
              label="Onde encontro estes dados?"
              kind="transparent"
              size="small"
              onPress={() => void explain(bankForms[code].subject)}
            />
          </>
        )}
      </Loaded>
    </ExchangePage>
  );
}
