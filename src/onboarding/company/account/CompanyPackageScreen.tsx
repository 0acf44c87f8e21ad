/*
 * Lets a company choose a service package and a debit day, or go without a package. Loading first
 * sees to it that the account exists and then lists the packages. Selecting one asks the bank for
 * its benefit, and the selection counts once that has arrived. Both ways out complete the same
 * task through `includeBenefits`, the one without a package after a confirmation.
 */
import { useState } from 'react';
import { StringUtil } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { askInSheet } from '@/journeys/asking/askInSheet';
import { CardRows } from '@/journeys/pages/CardRows';
import { Note } from '@/journeys/pages/Note';
import { run } from '@/journeys/task/run';
import { type OpeningTask, type TaskProps, useTask } from '../../core/useTask';
import { FormStep, LoadedStep } from '../../steps/form/FormStep';
import { useTaskQuery } from '../../steps/form/useTaskQuery';
import { handleAccount, ofCompany } from './account';
import { calculateBenefits, includeBenefits, listPackages, NO_PACKAGE, type ServicePackage } from './operations';

/**
 * The field works with string ids, and `Number` turns the choice back when it is stored: '10'
 * becomes 10.
 */
const DEBIT_DAYS = ['5', '10', '15', '20', '25'].map((id) => ({ id, label: `Dia ${id}` }));

/**
 * The id is the package code as a string. `calculateBenefit` and `selectedId` convert the code in
 * the same way, or the option wouldn't be found again.
 */
const optionOf = ({ codigoPackage, nomePackage, valorMensalidade }: ServicePackage) => ({
  id: String(codigoPackage),
  label: nomePackage,
  description: `${StringUtil.formatMoneyInReal(valorMensalidade)} por mês`,
});

export default function CompanyPackageScreen(props: TaskProps) {
  const task = useTask(props);
  // The account has to exist before packages are requested for the company. With `staysUnlisted`,
  // a failure to look the account up becomes this query's error instead of ending the journey.
  const query = useTaskQuery(task, 'packages', async () => {
    await handleAccount(task, { staysUnlisted: true });
    return listPackages(ofCompany(task.client));
  });
  return (
    <LoadedStep task={task} query={query}>
      {(packages) => <Choice task={task} packages={packages} />}
    </LoadedStep>
  );
}

function Choice({ task, packages }: { task: OpeningTask; packages: ServicePackage[] }) {
  // Undefined until a benefit has been calculated. Until then the details stay hidden and
  // submitting does nothing.
  const [chosen, setChosen] = useState<ServicePackage & { advantage: string }>();
  // Kept apart from the package, so switching to another package doesn't change the day already
  // picked.
  const [diaDebito, setDay] = useState(NO_PACKAGE.diaDebito);
  const whose = { numeroProtocoloSolicitacaoConta: task.client.protocol, codigoCliente: task.mciTask };

  /** A package is chosen only together with its benefit, so the two never belong to different ones. */
  async function calculateBenefit(id: string) {
    const wanted = packages.find(({ codigoPackage }) => String(codigoPackage) === id);
    if (!wanted) return;
    const body = { codigoPackageServico: wanted.codigoPackage, numeroProximoPosicaoOcorrenciaPesquisa: 0 } as const;
    // If this fails, `chosen` keeps its former value, so the marked option and the amount shown
    // still belong together.
    const answer = await run(() => calculateBenefits(body));
    if (answer) setChosen({ ...wanted, advantage: StringUtil.formatMoney(answer.valorFranquiaTotalLiquido) });
  }

  async function confirmNoBenefit() {
    const isSure = await askInSheet({
      id: 'no package',
      title: 'Seguir sem pacote?',
      text: 'Você não paga mensalidade, e cada serviço é cobrado quando for usado.',
      yes: 'Seguir sem pacote',
      no: 'Ver os pacotes',
    });
    // Spreads the whole of `NO_PACKAGE`, its debit day included, so a day picked earlier for a
    // package isn't sent. Without a yes, the form stays as it was.
    if (isSure) await task.complete(() => includeBenefits({ ...whose, ...NO_PACKAGE }), { marks: false });
  }

  return (
    <FormStep
      task={task}
      title="Escolha o pacote de serviços"
      other={{ label: 'Não quero pacote', onPress: confirmNoBenefit }}
      onSubmit={() => chosen && task.complete(() => includeBenefits({ ...whose, codigoPackage: chosen.codigoPackage, diaDebito }))}
    >
      <RadioButtonGroup
        name="package"
        required
        accessibilityLabel="Pacotes"
        options={packages.map(optionOf)}
        selectedId={chosen ? String(chosen.codigoPackage) : ''}
        onSelect={(id) => void calculateBenefit(id)}
      />
      {chosen && (
        <>
          <CardRows title="Incluído todo mês">
            {chosen.includedBenefitList.map((benefit) => (
              <SimpleLine key={benefit} label={benefit} prefixIconProps={{ name: 'check' }} />
            ))}
          </CardRows>
          <Note>{`Sem o pacote, estes serviços custariam R$ ${chosen.advantage} por mês.`}</Note>
          <SelectField label="Dia do débito" optionsList={DEBIT_DAYS} value={diaDebito} onSelect={(id) => setDay(Number(id))} />
        </>
      )}
    </FormStep>
  );
}
