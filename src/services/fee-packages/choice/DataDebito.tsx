import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { DayPicker } from '@/journeys/day/DayPicker';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Note } from '@/journeys/pages/Note';
import { currentName } from '../fees';
import { packageFlow } from '../flow';
import { ownKind } from '../kinds';
import { PackagePage } from '../PackagePage';
import { plainly } from '../queries';

const USUAL_DAY = 5;

/** The customer chooses the day on which the fee is debited. */
export default function DataDebito(props: FlowProps) {
  const { draft, next } = useFlow(packageFlow, props);
  const { packages, pacote, isScheduled } = draft;
  // The bank only sends the day of a scheduled package.
  const known = isScheduled ? packages.diaDebitoPackageAgendado : undefined;
  const [day, setDay] = useState(draft.diaDebito ?? (pacote ? USUAL_DAY : known));
  const isSame = !pacote && day === known;
  return (
    <PackagePage
      title="Em que dia debitar a mensalidade?"
      text={pacote?.nomePackage ?? (isScheduled ? packages.nomePackageAgendado : currentName(packages))}
      footer={<Button label="Continuar" disabled={isSame} onPress={() => void next({ diaDebito: day })} />}
    >
      <DayPicker label="Dia do débito" value={day} onChange={setDay} />
      {pacote && <Savings code={pacote.codigoPackage} />}
    </PackagePage>
  );
}

const findSavings = plainly((code: number) => ownKind().bank.findSavings({ codigoPackageServico: code }));

/** Optional, so nothing is shown while it is loading or after an error. */
function Savings({ code }: { code: number }) {
  const { data } = useAnswer(findSavings, code);
  if (!data?.valorTotalFranquias) return null;
  return <Note>{`Um a um, estes serviços custariam ${inReais(data.valorTotalFranquias)} por mês.`}</Note>;
}
