/*
 * Asks who sent the money and why, then opens the dossier that the confirmation needs. The sender
 * types and their reasons come from one request, and the chosen type decides which reasons are
 * offered. The choices live in this screen's state until submit checks them and passes them to
 * openDossier, whose result goes to the next step of the flow.
 */
import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { inReais, isYes } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { TextAreaField } from '@/design-system/components/field/TextAreaField';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { MOEDA_REAIS } from '../codes';
import { inCurrency } from '../conversion';
import { ExchangePage } from '../ExchangePage';
import { chooseKind, openDossier } from './advance';
import { receiveFlow } from './flow';
import { listarRemetenteENatureza, type PaymentOrder, type ReceivedNature, writeOrigin } from './operations';

/**
 * Limits the field and also appears in its hint, so the counter and the limit stay the same.
 */
const COMPLEMENT_LENGTH = 200;
/** Added to an order's origin to get the code needed for loading the types of sender. */
const ORIGINS_FROM = 1000;

/** The approximate value today. The confirmation shows the exact one. */
const worthToday = ({ codigoMoeda, valorConvertido }: PaymentOrder) =>
  codigoMoeda === MOEDA_REAIS ? '' : `\nCerca de ${inReais(valorConvertido)} hoje`;

/** The customer states who has sent the money and why. The central bank requires this. */
export default function ReceberRemessaScreen(props: FlowProps) {
  const { draft, next } = useFlow(receiveFlow, props);
  const { ordem } = draft;
  const { nomeRemetente, numeroOrdemPagamento, codigoOrigemOrdemPagamento } = ordem;
  // The id of the chosen sender type. It stays undefined until the customer chooses, and the list
  // of reasons is hidden until then.
  const [value, setValue] = useState<string>();
  // Keeps the whole reason and not just its id, because submit reads its flag for the complement
  // and hands it to openDossier.
  const [nature, setNature] = useState<ReceivedNature>();
  const [complement, setComplement] = useState('');
  // An order with origin 3 is looked up with 1003.
  const query = useAnswer(listarRemetenteENatureza, {
    nomeRemetente,
    numeroOrdemPagamento,
    codigoOrigem: codigoOrigemOrdemPagamento + ORIGINS_FROM,
  });

  // The complement explains one particular reason, so changing the reason clears it. Called with
  // undefined, this leaves no reason chosen, and submit then stops. The parameter hides the flow's
  // next inside this function.
  function choose(next?: ReceivedNature) {
    setNature(next);
    setComplement('');
  }

  async function submit() {
    // The type is looked up again from its id instead of being stored a second time. Before the
    // answer has arrived, the lookup runs on an empty list.
    const { kind } = chooseKind(query.data ?? [], value);
    if (!kind || !nature) return;
    // Only some reasons require a complement. Spaces alone count as empty, and the customer's
    // choices stay as they are after the alert.
    if (isYes(nature.indicadorObrigatoriedadeInformacaoComplementar) && !complement.trim())
      return KovAlert.alert('O campo complemento do motivo da remessa é exigência do Banco Central do Brasil.', 'INFO');
    // The dossier must exist before the flow moves on, since the confirmation loads its amounts by
    // the dossier's number. Without a result, the customer stays here with the input intact.
    const ready = await run(() => openDossier(ordem, { kind, natureza: nature, complement: complement.trim() }));
    if (ready) await next(ready);
  }

  // The footer button has no handler of its own: it submits the form, which calls submit. It
  // appears once the sender types are loaded.
  return (
    <ExchangePage
      heading="Receber remessa"
      progress={35}
      onSubmit={() => void submit()}
      footer={query.data && <Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <AmountHead
        amount={inCurrency(ordem.valorOrdemPagamento, ordem.siglaMoeda)}
        text={`De ${writeOrigin(ordem)}${worthToday(ordem)}`}
      />
      <Loaded query={query}>
        {(kinds) => {
          // Before a choice no type matches, so the list is empty.
          const natures = kinds.find((kind) => kind.value === value)?.listaNatureza ?? [];
          return (
            <>
              <RadioButtonGroup
                name="kind"
                label="Quem enviou é"
                required
                selectedId={value}
                options={kinds.map((kind) => ({ id: kind.value, label: kind.label }))}
                onSelect={(id) => {
                  // A reason of the previous type may not exist for the new one, so it is replaced
                  // by whatever chooseKind gives for this type, possibly nothing. The call uses id
                  // because value keeps the old choice until the next render. The new value also
                  // changes the select field's key, which makes React build that field afresh.
                  setValue(id);
                  choose(chooseKind(kinds, id).nature);
                }}
              />
              {value && (
                <SelectField
                  key={value}
                  name="nature"
                  label="Motivo da remessa"
                  required
                  value={nature?.id}
                  optionsList={natures.map(({ id, textoFatoOperacionalCambioReduzido }) => ({
                    id,
                    label: textoFatoOperacionalCambioReduzido,
                  }))}
                  onSelect={(id) => choose(natures.find((each) => each.id === id))}
                />
              )}
              <TextAreaField
                label="Complemento do motivo"
                value={complement}
                maxLength={COMPLEMENT_LENGTH}
                hint={`${complement.length} de ${COMPLEMENT_LENGTH}. Conte em poucas palavras por que o dinheiro vem.`}
                onChangeText={setComplement}
              />
              <Button
                label="Ver a mensagem do banco de origem"
                kind="transparent"
                size="small"
                onPress={() => props.navigation.navigate('DetalheOrdemPagamento', { ordem })}
              />
            </>
          );
        }}
      </Loaded>
    </ExchangePage>
  );
}
