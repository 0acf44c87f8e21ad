/*
 * First step of issuing a note: the customer picks the property, the product, the amount and the
 * type of note. The choices and the available amount come from the operational limit, while the
 * selections are kept in the flow's draft. On submitting, the parts of the limit that later steps
 * need are copied into the draft as well, so those steps don't have to load it again.
 */
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { MoneyField } from '@/design-system/components/field/MoneyField';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { codeIn } from '../../../shared/codeIn';
import { noteTypes } from '../codes';
import { wordsOf } from '../failures';
import { noteFlow } from '../flow';
import { problemOfNote } from '../kinds';
import { NotePage } from '../NotePage';
import { consultarLimiteOperacional, type OperationalLimit } from '../operations';

/**
 * Turns the properties into options, with the code as a string: code 12 becomes the value '12',
 * labelled with the property's name and town. A limit without properties gives an empty list. Both
 * the field and submit() use this, so the label stored in the draft is the one the customer saw.
 */
const propertyOptions = ({ listaTabelaImovel = [] }: Partial<OperationalLimit>) =>
  listaTabelaImovel.map(({ codigoImovelProducao, nomeImovel, nomeMunicipio }) => ({
    value: String(codigoImovelProducao),
    label: `${nomeImovel}, ${nomeMunicipio}`,
  }));

/** The customer chooses the product and the amount. */
export default function RuralProductNoteFirstStep(props: FlowProps) {
  const { draft, change, next } = useFlow(noteFlow, props, () => ({}));
  const query = useAnswer(consultarLimiteOperacional);
  useErrorAlert(query.error, wordsOf(query.error));

  function submit({ numeroLimiteOperacionalCliente, listaMercadoria, listaTabelaImovel }: Partial<OperationalLimit>) {
    // With no property chosen this is the text 'undefined', which matches no option, so
    // listProperties stays undefined.
    const selected = String(draft.codigoImovelProducao);
    const listProperties = propertyOptions({ listaTabelaImovel }).find(({ value }) => value === selected);
    // Clears any earlier simulation, since its costs belong to the terms before this change and
    // the contract screen shows whatever simulation the draft holds. The full property list goes
    // along, and termsOf later reduces it to the chosen property.
    void next({ numeroLimiteOperacionalCliente, listaMercadoria, listaTabelaImovel, listProperties, simulated: undefined });
  }

  // Both the button and the submit handler wait for query.data, because submit() needs the limit.
  // Selected ids arrive as strings and are turned back into the bank's codes before they enter the
  // draft; an unset code is shown as '' so that the text 'undefined' never becomes a value. The
  // money field is named valorResgate but fills valorContratoOperacao. Its validation refuses zero
  // and anything above the available limit, while an amount equal to the limit passes.
  return (
    <NotePage
      progress={25}
      title="O que você vai entregar?"
      onSubmit={() => query.data && submit(query.data)}
      footer={query.data && <Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <Loaded query={query}>
        {(limit) => (
          <>
            <SelectField
              name="codigoImovelProducao"
              label="Imóvel da produção"
              required
              optionsList={propertyOptions(limit).map(({ value, label }) => ({ id: value, label }))}
              value={String(draft.codigoImovelProducao ?? '')}
              onSelect={(id: string) =>
                change({ codigoImovelProducao: codeIn(limit.listaTabelaImovel, 'codigoImovelProducao', id) })
              }
            />
            <SelectField
              name="codigoMercadoriaAutorizacao"
              label="Produto"
              required
              optionsList={(limit.listaMercadoria ?? []).map(({ codigoMercadoriaAutorizacao, nomeMercadoria }) => ({
                id: String(codigoMercadoriaAutorizacao),
                label: nomeMercadoria,
              }))}
              value={String(draft.codigoMercadoriaAutorizacao ?? '')}
              onSelect={(id: string) =>
                change({ codigoMercadoriaAutorizacao: codeIn(limit.listaMercadoria, 'codigoMercadoriaAutorizacao', id) })
              }
            />
            <MoneyField
              name="valorResgate"
              label="Valor da cédula"
              hint={`Você tem ${inReais(limit.valorLimiteDisponivel)} de limite`}
              initialValue={draft.valorContratoOperacao}
              customValidation={({ value }) => problemOfNote(value, limit.valorLimiteDisponivel)}
              onChange={({ value }) => change({ valorContratoOperacao: value })}
            />
            <RadioButtonGroup
              name="codigoTipoCedula"
              accessibilityLabel="Tipo de cédula"
              required
              options={noteTypes}
              selectedId={draft.codigoTipoCedula === undefined ? undefined : String(draft.codigoTipoCedula)}
              onSelect={(id) => change({ codigoTipoCedula: Number(id) })}
            />
          </>
        )}
      </Loaded>
    </NotePage>
  );
}
