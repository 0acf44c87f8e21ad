/*
 * Shows the results of a group's last assembly and how many assemblies have been held and are
 * still to come. One request provides both blocks, and a button explains in fixed texts how quotas
 * are awarded.
 */
import { withSlashes } from '@/core/date';
import { useAnswer } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { tell } from '@/journeys/asking/ask';
import { shortPercent } from '@/journeys/charts/axis';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { CreditPage } from '../../shared/CreditPage';
import { ConsortiumTexts } from '../constants';
import type { ConsortiumProps } from '../navigation';
import { getLastAssembly } from '../operations';
import type { Assembly, AssemblyBid, QuotaKey } from '../records';

const CONTEMPLATION_TITLE = 'Como funciona a contemplação';
const CONTEMPLATION_DESCRIPTION =
  'Todo mês o grupo se reúne em assembleia. Uma parte das cotas é sorteada, e outra vai para os maiores lances. Quem é contemplado recebe a carta de crédito.';

const explain = () =>
  tell({
    title: CONTEMPLATION_TITLE,
    text: CONTEMPLATION_DESCRIPTION,
    yes: ConsortiumTexts.OK_I_UNDERSTOOD_TEXT,
  });

/**
 * Gives undefined when the assembly had no winning bid, which the type of AssemblyBid allows for
 * here. Otherwise the percentage is followed by the number of the quota that won.
 */
const describe = (bid?: AssemblyBid) => bid && `${shortPercent(bid.percentualLance)} (cota ${bid.numeroCota})`;

/**
 * fact returns a list, so its results are spread into one flat list of details. Counts are turned
 * into strings first, so a zero is passed on as "0" rather than as a falsy number.
 */
const lastFacts = (assembly: Assembly) => [
  ...fact('Data', withSlashes(assembly.dataAssembleia)),
  ...fact('Cotas contempladas', String(assembly.totalContemplacoes)),
  ...fact('Por sorteio', String(assembly.totalContemplacoesPorSorteio)),
  ...fact('Por lance', String(assembly.totalContemplacoesPorLance)),
  ...fact('Menor lance vencedor', describe(assembly.menorLance)),
  ...fact('Maior lance vencedor', describe(assembly.maiorLance)),
];

export default function ContemplationHistory({ route }: ConsortiumProps<QuotaKey>) {
  // The answer concerns the whole group, so the quota's own number isn't sent.
  const { codigoGrupo } = route.params.customParam;
  const query = useAnswer(getLastAssembly, { codigoGrupo });
  // The heading comes from the route, so it's there before the answer arrives.
  return (
    <CreditPage
      heading={`Contemplações do grupo ${codigoGrupo}`}
      footer={<Button label={CONTEMPLATION_TITLE} kind="secondary" onPress={explain} />}
    >
      <Loaded query={query}>
        {(assembly) => (
          <>
            <Details title={`Assembleia ${assembly.assembleiaSelecionada}`} details={lastFacts(assembly)} />
            <Details
              title="Assembleias do grupo"
              details={[...fact('Realizadas', String(assembly.realizadas)), ...fact('A realizar', String(assembly.aRealizar))]}
            />
          </>
        )}
      </Loaded>
    </CreditPage>
  );
}
