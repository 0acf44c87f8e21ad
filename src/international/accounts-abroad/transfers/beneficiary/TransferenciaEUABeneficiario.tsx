/*
 * Collects the beneficiary and their bank, then has the bank prepare the transfer. The draft in
 * transferFlow is the shared state: the fields and the country choice go through write into it,
 * and the screen is drawn from it again. The amount decides whether details can be typed or have
 * to come from the saved list. Submitting checks the country, calls prepareTransfer and passes its
 * result to the next step as pronta.
 */
import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { AbroadScreen } from '../../frame/AbroadScreen';
import { runAbroad } from '../../frame/failures';
import { useConta, useRotulos } from '../../frame/store';
import type { Beneficiary } from '../draft';
import { transferFlow } from '../flow';
import { INTERNAL, kindOf, PURPOSES, TO_BRAZIL } from '../kinds';
import { getListaBeneficiarios } from '../operations';
import { prepareTransfer } from '../prepareTransfer';
import { BeneficiaryFields } from './BeneficiaryFields';
import { CountryField } from './CountryField';
import { describeAccount } from './describe';
import { FromListNotice } from './FromListNotice';
import { IntermediaryBank } from './IntermediaryBank';
import { changedBeneficiary, findAmong, goesOnlyToListed, hasDestination } from './rules';

/** The beneficiary and their bank. */
export default function TransferenciaEUABeneficiario(props: FlowProps) {
  const rotulos = useRotulos();
  const conta = useConta();
  const { id, draft, change, next, show } = useFlow(transferFlow, props);
  const { beneficiario, moedaTransferencia, referenciaTransferenciaBrasil } = draft;
  const kind = kindOf(draft);
  const bank = beneficiario.textoIdentificadorBanco;
  const listed = useAnswer(getListaBeneficiarios, { tipoTransferencia: draft.tipoTransferencia }).data;
  // Until the list has loaded, a chosen beneficiary counts as saved. The bank checks it too.
  const saved = listed && findAmong(listed, beneficiario);
  // The match needs the same bank, branch, account and name, so changing one of them ends it. With
  // a loaded list, account 99999-9 that isn't in it gives false. If the list fails to load, a
  // non-empty account number is enough.
  const isListed = listed ? saved !== undefined : Boolean(beneficiario.textoContaBeneficiario);
  // Decided once, when the screen opens. Worked out from the current draft, it would turn false as
  // soon as a country is chosen, and the field would vanish under the customer's hand.
  const [cameWithoutCountry] = useState(() => !hasDestination(draft));
  // For a match, the country of the saved entry counts and not that of the draft, so the field
  // also stays after a choice here.
  const lacksCountry = saved ? !hasDestination({ ...draft, beneficiario: saved }) : cameWithoutCountry;
  const chooseListed = () => show('ListaBeneficiariosCadastrados');

  function write(changes: Beneficiary) {
    // The answer about the account may arrive after the customer has typed more, so take the latest values.
    const newest = transferFlow.drafts.getState()[id]?.beneficiario;
    // A new country code clears the old country name, and a new bank clears the old branch unless
    // the same change brings one. A missing draft counts as an empty beneficiary.
    change({ beneficiario: changedBeneficiary(newest, changes) });
  }

  async function submit() {
    // Transfers within the bank and to Brazil pass without a country; others need its code or its
    // name.
    if (!hasDestination(draft)) return KovAlert.alert(rotulos.emptyCountry, 'ERROR', rotulos.error);
    const pronta = await runAbroad(() => prepareTransfer(draft, conta));
    // Without a prepared transfer the customer stays on this step, with the draft as it was.
    if (pronta) await next({ pronta });
  }

  // Exactly 10,000 may still go to a typed account; 10,000.01 may not. This return comes after the
  // hooks, so their order stays the same when the list arrives and isListed changes.
  if (goesOnlyToListed(draft) && !isListed) {
    return (
      <AbroadScreen title={rotulos.beneficiary}>
        <FromListNotice onPress={chooseListed} />
      </AbroadScreen>
    );
  }
  return (
    <AbroadScreen title={rotulos.beneficiary} footer={<Button label={rotulos.continuar} onPressFormBehavior="submit" />}>
      <ScreenForm onSubmit={() => void submit()}>
        <CardRows>
          <NavigationLine
            prefixIconProps={{ name: 'user-check' }}
            label={isListed ? beneficiario.nomeBeneficiario : rotulos.beneficiariosCadastrados}
            description={isListed ? describeAccount(beneficiario) : undefined}
            onPress={chooseListed}
          />
        </CardRows>
        {goesOnlyToListed(draft) ? (
          lacksCountry && (
            <CountryField country={beneficiario.textoSiglaPais} onChange={(textoSiglaPais) => write({ textoSiglaPais })} />
          )
        ) : (
          <BeneficiaryFields
            kind={kind}
            beneficiary={beneficiario}
            onChange={write}
            onSearchBank={() => show('BuscaBancoExterior')}
          />
        )}
        {kind === TO_BRAZIL && (
          <SelectField
            name="referenciaTransferenciaBrasil"
            label={rotulos.finalidade}
            optionsList={PURPOSES.map((purpose) => ({ id: purpose.id, label: rotulos[purpose.shown] }))}
            value={PURPOSES.find(({ label }) => label === referenciaTransferenciaBrasil)?.id}
            onSelect={(purpose) => change({ referenciaTransferenciaBrasil: PURPOSES.find((each) => each.id === purpose)?.label })}
          />
        )}
        {bank && kind !== INTERNAL && <IntermediaryBank currency={moedaTransferencia} bank={bank} />}
      </ScreenForm>
    </AbroadScreen>
  );
}
