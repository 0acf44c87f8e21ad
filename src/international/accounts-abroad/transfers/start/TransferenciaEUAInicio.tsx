/*
 * Shows the first step of a transfer and writes the customer's choices to the draft of
 * transferFlow, which the later steps share. The kind, the currency and the form's values are read
 * back from that draft, so the fields hold no copies here. Submitting the form leads to the next
 * step, or to enabling the phone if it isn't authorised. The date can't be set before the branch's
 * current date, which may differ from the one on the phone.
 */
import { DateUtil } from '@/core/date';
import { answerAtHand } from '@/core/query';
import { isYes } from '@/core/text';
import { DateField } from '@/design-system/components/calendar/DateField';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { ListField } from '@/journeys/asking/ListField';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { useSaldo } from '../../account/useSaldo';
import { AbroadScreen } from '../../frame/AbroadScreen';
import { AmountField } from '../../frame/AmountField';
import { abroad, useConta, useRotulos } from '../../frame/store';
import { useAmounts } from '../../frame/useAmounts';
import { emptyTransfer, ofKind, transferFlow } from '../flow';
import { INTERNATIONAL, KINDS, kindOf } from '../kinds';
import { getListaMoedas } from '../operations';

/** The customer chooses destination, date and amount. */
export default function TransferenciaEUAInicio(props: FlowProps) {
  const rotulos = useRotulos();
  const conta = useConta();
  // The timeline begins the flow with an empty draft before it opens this screen, but the bank's
  // menu doesn't. The function passed here provides a draft for the current account in that case.
  const { draft, change, next, show } = useFlow(transferFlow, props, () => emptyTransfer(conta));
  // Compared by identity with INTERNATIONAL below, so kindOf must return the shared object and not
  // a copy, or the currency field would not appear.
  const kind = kindOf(draft);
  const write = useAmounts();
  // Decides whether the amount field can name a currency. With an account in USD and a transfer in
  // EUR, "1000" could mean either, so the field shows a hint instead.
  const isExchanged = draft.moedaTransferencia !== conta.moeda;

  // Reads the store when the customer submits, not when the screen is drawn, so an authorisation
  // that came in meanwhile counts.
  function goOn() {
    // The bank's menu can open this screen directly.
    if (isYes(abroad.getState().autorizado)) void next();
    else props.navigation.navigate('HabilitarDispositivo');
  }

  // The button is in the footer, outside ScreenForm, and has no onPress: it reaches goOn by
  // submitting the form. useSaldo is called within this markup, so it must stay out of conditional
  // parts to keep the order of hooks.
  return (
    <AbroadScreen title={rotulos.novaTransferencia} footer={<Button label={rotulos.continuar} onPressFormBehavior="submit" />}>
      <ScreenForm onSubmit={goOn}>
        <CardRows>
          <SimpleLine
            prefixIconProps={{ name: 'money-note-coin' }}
            label={rotulos.balance}
            value={write(useSaldo(), conta.moeda)}
          />
          <NavigationLine
            prefixIconProps={{ name: 'vote-star' }}
            label={rotulos.utilizarTransferenciasAnteriores}
            description={draft.beneficiario.nomeBeneficiario}
            onPress={() => show('ListaModelosTransferencia')}
          />
        </CardRows>
        <SelectField
          name="tipoTransferencia"
          label={rotulos.destinoTransferencia}
          optionsList={KINDS.map((each) => ({ id: each.id, label: rotulos[each.label] }))}
          value={kind.id}
          onSelect={(chosen) => {
            // An id that isn't in KINDS leaves the draft as it is. Since `kind` is derived from
            // the draft, ofKind has to supply the fields by which kindOf recognises the new kind.
            const other = KINDS.find((each) => each.id === chosen);
            if (other) change(ofKind(other, conta));
          }}
        />
        {kind === INTERNATIONAL && (
          <ListField
            name="moedaTransferencia"
            label={rotulos.moeda}
            load={async () =>
              (await answerAtHand(getListaMoedas, { tipo: 0, siglaAgencia: conta.siglaAgencia })).map(
                ({ codigoMoeda, nomeMoeda }) => ({ id: codigoMoeda, label: nomeMoeda }),
              )
            }
            selectionLabel={draft.moedaTransferencia}
            value={draft.moedaTransferencia}
            onSelect={(moedaTransferencia) => change({ moedaTransferencia })}
          />
        )}
        <DateField
          name="date"
          label={rotulos.date}
          minDate={DateUtil.format(conta.dataAtualAgencia, 'YYYY-MM-DD')}
          value={draft.dataValor}
          onChange={(dataValor) => change({ dataValor })}
        />
        <AmountField
          name="amount"
          label={rotulos.amount}
          // If the currencies differ, the next step asks which one the amount is in.
          currency={isExchanged ? undefined : conta.moeda}
          hint={isExchanged ? rotulos.escolhaMoedaDoValor : undefined}
          missing={rotulos.pleaseenteramounttotransfer}
          amount={draft.valorTransferencia}
          onChange={(valorTransferencia) => change({ valorTransferencia })}
        />
      </ScreenForm>
    </AbroadScreen>
  );
}
