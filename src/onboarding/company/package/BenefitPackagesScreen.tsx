import { useState } from 'react';
import { useAskedOnce } from '@/core/query';
import { inReais } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { ask } from '@/journeys/asking/ask';
import { DayPicker } from '@/journeys/day/DayPicker';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { run } from '@/journeys/task/run';
import { OnboardingJobManager as jobs } from '../../core/OnboardingJobManager';
import { TaskScreen } from '../../core/TaskScreen';
import { type OpeningTask, type TaskProps, useTask } from '../../core/useTask';
import { leavingWithoutAccount } from '../../core/withoutAccount';
import { handleAccount } from '../account/account';
import { calculateBenefit, includeBenefits, loadPackageList, NO_PACKAGE, type ServicePackage } from './operations';

const loadPackages = async (task: OpeningTask) => loadPackageList(await handleAccount(task, { staysUnlisted: true }));

const optionOf = (offered: ServicePackage) => ({
  id: String(offered.codigoPackage),
  label: offered.nomePackage,
  value: inReais(offered.valorMensalidadePackage),
  unit: 'por mês',
});

/** The company chooses a service package, or none. */
export default function BenefitPackagesScreen(props: TaskProps) {
  const task = useTask(props);
  const query = useAskedOnce(() => loadPackages(task));
  const [chosen, setChosen] = useState<ServicePackage & { advantage: number }>();
  const [diaDebito, setDebitDay] = useState(NO_PACKAGE.diaDebito);

  async function choose(id: string) {
    const wanted = query.data?.find(({ codigoPackage }) => String(codigoPackage) === id);
    if (!wanted) return;
    const benefit = await run(() =>
      calculateBenefit({ codigoPackageServico: wanted.codigoPackage, numeroProximoPosicaoOcorrenciaPesquisa: 0 }),
    );
    if (benefit) setChosen({ ...wanted, advantage: benefit.valorFranquiaTotalLiquido });
  }

  /** The bank may complete the task with the package. If it doesn't, this screen would come again. */
  async function markIfOpen() {
    if (await jobs.isOpen(task.jobCode)) await jobs.markJobAsDone(task);
  }

  function include(choice: typeof NO_PACKAGE) {
    const whose = { numeroProtocoloSolicitacaoConta: task.client.protocol, codigoCliente: task.mciTask };
    return task.save(includeBenefits, { ...whose, ...choice }, { marks: false, afterwards: markIfOpen });
  }

  async function confirmNoBenefit() {
    const goesWithout = await ask({
      title: 'Continuar sem pacote?',
      text: 'Sem pacote não há mensalidade, e cada serviço é cobrado quando a empresa usa.',
      yes: 'Continuar sem pacote',
      no: 'Ver os pacotes',
    });
    if (goesWithout) await include(NO_PACKAGE);
  }

  return (
    <TaskScreen
      task={task}
      title="Escolha o pacote de serviços"
      footer={
        // Going without a package doesn't need the list.
        (query.data || query.error) && (
          <>
            {chosen && (
              <Button
                label={`Quero o ${chosen.nomePackage}`}
                onPress={() => void include({ codigoPackage: chosen.codigoPackage, diaDebito })}
              />
            )}
            <Button label="Não quero pacote" kind="transparent" onPress={() => void confirmNoBenefit()} />
          </>
        )
      }
    >
      <Loaded query={query} alert={leavingWithoutAccount(task.navigation, query.error)}>
        {(packages) => (
          <RadioButtonGroup
            accessibilityLabel="Pacotes"
            options={packages.map(optionOf)}
            selectedId={String(chosen?.codigoPackage ?? '')}
            onSelect={choose}
          />
        )}
      </Loaded>
      {chosen && (
        <>
          <CardRows title="O que está incluído">
            {chosen.includedBenefitList?.map((benefit) => (
              <SimpleLine key={benefit} label={benefit} prefixIconProps={{ name: 'check' }} />
            ))}
          </CardRows>
          <Note>{`Os benefícios deste pacote valem ${inReais(chosen.advantage)}.`}</Note>
          <DayPicker label="Dia do débito" value={diaDebito} onChange={setDebitDay} />
        </>
      )}
    </TaskScreen>
  );
}
