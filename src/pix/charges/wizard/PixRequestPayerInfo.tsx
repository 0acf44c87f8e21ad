/*
 * Collects the payer's data, in one of two forms depending on whether the draft has a due date.
 * With one, the document is required and contact and address can be added. Without one, the
 * document is optional and `ReceiptDefinitions` may ask for the expiry and whether the amount can
 * be changed. Everything stays in local state until submit passes on just what suits the kind of
 * charge.
 */
import { useState } from 'react';
import { Switch } from '@/design-system/components/choice/Switch';
import { TextField } from '@/design-system/components/field/TextField';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { passesPilot } from '../../shared/pilots';
import { pixProfile } from '../../shared/profile';
import { NO_PAYER, type Payer } from '../charge';
import { ChargeStep } from './ChargeStep';
import { chargeFlow } from './flow';
import { type Definitions, ReceiptDefinitions } from './ReceiptDefinitions';

/** Who has to pay. For charges without a due date, also when they expire. */
export default function PixRequestPayerInfo(props: FlowProps) {
  const { draft, next } = useFlow(chargeFlow, props);
  const { due, expiry, canChangeRequestValue } = draft;
  const [payer, setPayer] = useState(draft.payer);
  // Starts switched on if the draft already names a payer, so that coming back to this step
  // doesn't hide the document.
  const [insertPayerInfo, setInsertPayerInfo] = useState(payer.payerIdentifier !== '');
  const [definitions, setDefinitions] = useState<Definitions>({ expiry, canChangeRequestValue });
  // Only decides whether the options are shown. Without them, submit passes on the draft's own
  // values unchanged.
  const allowDynamicQRCodeWithExpiration = passesPilot(pixProfile().dynamicChargePilot);

  // Connects a text field to one property of the payer. `write` can clean the text before it is
  // stored: the state field drops all but capital letters, so "S1" becomes "S", which its
  // validation then refuses as too short.
  const field = (name: keyof Payer, write = (text: string) => text) => ({
    value: payer[name],
    onChangeText: (text: string) => setPayer((before) => ({ ...before, [name]: write(text) })),
  });
  // Shared by both forms. It is required wherever it appears, so without a due date the customer
  // must switch it off to leave it empty.
  const document = <TextField {...field('payerIdentifier')} required name="cpfCnpj" label="CPF ou CNPJ" type="cpfCnpj" />;

  // Switching off also clears the payer, otherwise a hidden document would still be submitted.
  function onInsertPayerInfoChange(isOn: boolean) {
    setInsertPayerInfo(isOn);
    if (!isOn) setPayer(NO_PAYER);
  }

  // With a due date, `expiry` and `canChangeRequestValue` were already reset by the due date step,
  // so only the payer is passed on. Without one, `NO_PAYER` overwrites any address or e-mail left
  // from an earlier pass with a due date, and just the document survives.
  const submit = () =>
    void next(due ? { payer } : { ...definitions, payer: { ...NO_PAYER, payerIdentifier: payer.payerIdentifier } });

  return (
    <ChargeStep draft={draft}>
      <ScreenForm onSubmit={submit}>
        <Title>{due ? 'Quem vai pagar esta cobrança?' : 'Se quiser, informe quem vai pagar.'}</Title>
        {due ? (
          <>
            {document}
            <TextField {...field('payerEmail')} name="email" label="E-mail para contato (opcional)" type="email" />
            <SectionHeading>Endereço (opcional)</SectionHeading>
            <TextField {...field('payerCep')} name="cep" label="CEP" type="cep" />
            <TextField {...field('payerAddress')} name="address" label="Rua e número" maxLength={100} />
            <TextField {...field('payerComplement')} name="complement" label="Complemento" maxLength={30} />
            <TextField {...field('payerCity')} name="city" label="Cidade" maxLength={60} />
            <TextField
              {...field('payerUF', (text) => text.replace(/[^A-Z]/g, ''))}
              name="uf"
              keyboard="capitals"
              label="UF"
              maxLength={2}
              customValidation={(text) => (text?.length === 1 ? 'Informe as duas letras do estado' : undefined)}
            />
          </>
        ) : (
          <>
            <Switch
              label="Inserir CPF ou CNPJ"
              description="Você pode inserir os dados do pagador para conferir o pagamento."
              value={insertPayerInfo}
              onValueChange={onInsertPayerInfoChange}
            />
            {insertPayerInfo && document}
            {allowDynamicQRCodeWithExpiration && <ReceiptDefinitions value={definitions} onChange={setDefinitions} />}
          </>
        )}
      </ScreenForm>
    </ChargeStep>
  );
}
