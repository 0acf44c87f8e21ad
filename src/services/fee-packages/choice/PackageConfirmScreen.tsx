import { useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { includedIn } from '../allowances';
import { currentName, monthly } from '../fees';
import { packageFlow } from '../flow';
import { ownKind } from '../kinds';
import { changeDay, join } from '../orders';
import { PackagePage } from '../PackagePage';
import { loadGroups } from '../queries';
import { TermsFooter } from '../terms/TermsFooter';

/** Confirms a new package, or a new day for the debit. */
export default function PackageConfirmScreen(props: FlowProps) {
  const { draft, finish } = useFlow(packageFlow, props);
  const { navigation } = props;
  const { packages, pacote, isScheduled, diaDebito = 0 } = draft;
  const kind = ownKind();
  const known = isScheduled
    ? { code: packages.codigoPackageAgendado, name: packages.nomePackageAgendado }
    : { code: packages.codigoPackageAtual, name: currentName(packages) };
  const { code, name } = pacote ? { code: pacote.codigoPackage, name: pacote.nomePackage } : known;
  const query = useAnswer(loadGroups, code);

  async function confirm() {
    if (!pacote) {
      if (!(await changeDay(draft))) return;
      navigation.popToTop();
      // The bank doesn't send the day of the current package, so no other screen would show that it has changed.
      return showToast({ message: `A mensalidade passa a ser debitada no dia ${diaDebito}.` });
    }
    const fee = { monthly: Money.cents(pacote.valorMensalidadePackage) };
    const joined = await join({ does: 'hire', amount: fee, payee: name }, { codigoPackage: code, diaDebito });
    if (joined) finish('PackageJoinSuccessScreen', { term: joined.term });
  }

  return (
    <PackagePage
      title={pacote ? kind.confirm : 'Confirma a alteração do dia do débito?'}
      footer={
        <>
          {pacote && <TermsFooter navigation={navigation} />}
          <Button label={pacote ? 'CONFIRMAR COM SENHA' : 'CONFIRMAR'} onPress={() => void confirm()} />
        </>
      }
    >
      <Details
        title={name}
        details={[
          ...(pacote ? [{ label: 'Mensalidade', value: monthly(pacote.valorMensalidadePackage) }] : []),
          { label: 'Dia do débito', value: String(diaDebito).padStart(2, '0') },
        ]}
      />
      <Loaded query={query}>{(groups) => <Details title="Incluído por mês" details={includedIn(groups)} />}</Loaded>
    </PackagePage>
  );
}
