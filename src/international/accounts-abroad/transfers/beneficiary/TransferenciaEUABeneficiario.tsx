import { kit } from '@/core/ports';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { TextField } from '@/design-system/components/field/TextField';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { AbroadScreen } from '../../frame/AbroadScreen';
import { runAbroad } from '../../frame/failures';
import { useConta, useRotulos } from '../../frame/store';
import type { Beneficiary } from '../draft';
import { transferFlow } from '../flow';
import { INTERNAL, kindOf, PURPOSES, TO_BRAZIL, UNITS } from '../kinds';
import { validaTransferencia } from '../operations';
import { BankOfBeneficiary } from './BankOfBeneficiary';
import { BrazilAccountFields } from './BrazilAccountFields';
import { CountryField } from './CountryField';
import { FromListNotice } from './FromListNotice';
import { IntermediaryBank } from './IntermediaryBank';
import { hasDestination, needsListed } from './rules';

/** Who gets the money, and at which bank. */
export default function TransferenciaEUABeneficiario(props: FlowProps) {
  const { navigation } = props;
  const rotulos = useRotulos();
  const conta = useConta();
  const { id, draft, change, next } = useFlow(transferFlow, props);
  const { beneficiario, moedaTransferencia, referenciaTransferenciaBrasil } = draft;
  const kind = kindOf(draft);
  const bank = beneficiario.textoIdentificadorBanco;
  const isBeyondFreeEntry = needsListed(draft);

  /** What the customer changes is no longer the beneficiary on the bank's list. */
  const write = (changes: Beneficiary) => {
    // A check of the account may answer after more has been typed.
    const newest = transferFlow.drafts.getState()[id]?.beneficiario;
    change({ beneficiario: { ...newest, codigoBeneficiario: undefined, ...changes } });
  };
  const chooseListed = () => navigation.navigate('ListaBeneficiariosCadastrados', { flow: id });
  const required = (text: string) => (text ? undefined : rotulos.campoObrigatorio);

  async function submit() {
    if (!hasDestination(draft)) return kit().KovAlert.alert(rotulos.emptyCountry, 'ERROR', rotulos.error);
    const { idLinhaSelecionada, pronta: former, valorDebito, ...data } = draft;
    const { siglaAgencia, numeroConta } = conta;
    const pronta = await runAbroad(() => validaTransferencia({ ...data, siglaAgencia, numeroConta }));
    if (pronta) await next({ pronta });
  }

  return (
    <AbroadScreen
      title={rotulos.beneficiary}
      footer={!isBeyondFreeEntry && <Button label={rotulos.continuar} width="auto" onPressFormBehavior="submit" />}
    >
      {isBeyondFreeEntry ? (
        <FromListNotice onPress={chooseListed} />
      ) : (
        <ScreenForm onSubmit={() => void submit()}>
          <CardRows>
            <NavigationLine
              chevron
              prefixIconProps={{ name: 'user-check' }}
              label={rotulos.beneficiariosCadastrados}
              description={beneficiario.codigoBeneficiario && beneficiario.nomeBeneficiario}
              onPress={chooseListed}
            />
          </CardRows>
          {kind === INTERNAL && (
            <SelectField
              name="unidade"
              label={rotulos.kovaraUSA}
              optionsList={UNITS}
              value={bank}
              onSelect={(unit) => {
                const textoAgenciaBeneficiario = UNITS.find((each) => each.id === unit)?.branch;
                write({ textoIdentificadorBanco: unit, textoAgenciaBeneficiario });
              }}
            />
          )}
          {kind === TO_BRAZIL ? (
            <BrazilAccountFields beneficiary={beneficiario} onChange={write} />
          ) : (
            <>
              {kind !== INTERNAL && (
                <BankOfBeneficiary bank={bank} onPress={() => navigation.navigate('BuscaBancoExterior', { flow: id })} />
              )}
              <TextField
                name="textoContaBeneficiario"
                label={rotulos.account}
                maxLength={34}
                value={beneficiario.textoContaBeneficiario ?? ''}
                customValidation={required}
                onChangeText={(textoContaBeneficiario) => write({ textoContaBeneficiario })}
              />
            </>
          )}
          <TextField
            name="nomeBeneficiario"
            label={rotulos.nomeBeneficiario}
            maxLength={60}
            value={beneficiario.nomeBeneficiario ?? ''}
            customValidation={required}
            onChangeText={(nomeBeneficiario) => write({ nomeBeneficiario })}
          />
          {kind !== INTERNAL && kind !== TO_BRAZIL && (
            <CountryField country={beneficiario.textoSiglaPais} onChange={(textoSiglaPais) => write({ textoSiglaPais })} />
          )}
          {kind === TO_BRAZIL && (
            <SelectField
              name="referenciaTransferenciaBrasil"
              label={rotulos.finalidade}
              optionsList={PURPOSES}
              value={PURPOSES.find(({ label }) => label === referenciaTransferenciaBrasil)?.id}
              onSelect={(purpose) =>
                change({ referenciaTransferenciaBrasil: PURPOSES.find((each) => each.id === purpose)?.label })
              }
            />
          )}
          {bank && kind !== INTERNAL && <IntermediaryBank currency={moedaTransferencia} bank={bank} />}
        </ScreenForm>
      )}
    </AbroadScreen>
  );
}
