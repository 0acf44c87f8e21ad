import { useEffect, useRef, useState } from 'react';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { NumberField } from '@/design-system/components/field/NumberField';
import { Button } from '@/design-system/components/press/Button';
import { CentsField } from '@/journeys/amounts/CentsField';
import type { FlowProps } from '@/journeys/flow/flow';
import { retry } from '@/journeys/task/retry';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { CreditPage } from '../../shared/CreditPage';
import { codeIn } from '../../shared/codeIn';
import { contractTypeQuery } from '../draft';
import { usePorting } from '../flow';
import { type ContractTypes, listarTiposContrato } from '../operations';

/** The remaining part of the loan at the other bank. */
export default function PortabilityData(props: FlowProps) {
  const { draft, change, next, page } = usePorting(props);
  const [types, setTypes] = useState<ContractTypes>();
  const [failure, setFailure] = useState<Error>();
  const [told, setTold] = useState<Error>();
  useErrorAlert(told);
  const asked = useRef('');
  const isTyped = draft.count > 0 && draft.instalment > 0;

  /**
   * The possible contract types depend on the instalments. The former ones can be chosen until others have been loaded, even if that
   * fails. Only if the bank has none, the request goes on without a type. It may refuse the first question, before anything is typed.
   */
  async function loadTypes() {
    const query = contractTypeQuery(draft);
    const question = JSON.stringify(query);
    if (asked.current === question) return;
    asked.current = question;
    try {
      const answer = await listarTiposContrato(query);
      if (asked.current === question) setTypes(answer);
    } catch (error) {
      if (asked.current !== question) return;
      asked.current = '';
      setFailure(error as Error);
      if (isTyped) setTold(error as Error);
    }
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: later changes are handled when the customer leaves the field
  useEffect(() => void loadTypes(), []);

  const options = (types?.listaTipoContrato ?? []).map((type) => ({
    id: type.codigoTipoContrato,
    label: type.textoTipoContrato,
  }));
  const contractType = codeIn(types?.listaTipoContrato, 'codigoTipoContrato', String(draft.contractType));
  const hasFailed = types === undefined && failure !== undefined && isTyped;
  const hasNone = types !== undefined && options.length === 0;
  return (
    <CreditPage
      {...page}
      title="Como está o empréstimo hoje?"
      text="O outro banco informa estes dados no aplicativo dele."
      // A type that was chosen for other instalments may no longer be possible.
      onSubmit={() => void next({ contractType, entityType: types?.listaTipoEntidade?.[0]?.codigoTipoEntidade })}
      footer={<Button label="Ver proposta" onPressFormBehavior="submit" />}
    >
      <NumberField
        name="count"
        label="Parcelas que faltam"
        initialValue={draft.count || undefined}
        customValidation={() => (draft.count > 0 ? undefined : 'Informe quantas parcelas faltam.')}
        onChange={({ value }) => change({ count: value })}
        onBlur={() => void loadTypes()}
      />
      <CentsField
        name="instalment"
        label="Valor da parcela"
        missing="Informe o valor da parcela."
        cents={draft.instalment}
        onChange={(instalment) => change({ instalment })}
        onBlur={() => void loadTypes()}
      />
      <CentsField
        name="debt"
        label="Saldo devedor"
        missing="Informe o saldo devedor."
        cents={draft.debt}
        onChange={(debt) => change({ debt })}
      />
      <SelectField
        name="contractType"
        label="Tipo de contrato"
        selectionLabel="Selecione"
        missing={hasNone ? undefined : 'Escolha o tipo de contrato.'}
        error={hasFailed ? 'Falha ao tentar recuperar opções' : undefined}
        optionsList={options}
        value={contractType ?? ''}
        onSelect={(id) => change({ contractType: codeIn(types?.listaTipoContrato, 'codigoTipoContrato', id) })}
      />
      {hasFailed && <Button {...retry(failure, loadTypes)} kind="transparent" size="small" />}
    </CreditPage>
  );
}
