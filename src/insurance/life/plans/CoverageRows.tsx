/*
 * Lists what a plan covers, with amounts for the covers and a note for whatever the plan lacks.
 * Tapping a row fetches its description at that moment, and a link opens the manual that belongs
 * to the plan's set. It holds no state: the caller supplies the plan and says when its amounts are
 * out of date.
 */
import type { Navigation } from '@/core/navigation';
import { inReais } from '@/core/text';
import { tell } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { run } from '@/journeys/task/run';
import { openStoredDocument } from '../../kit/documents';
import { Figures } from '../../kit/Figures';
import { LinkLine } from '../../kit/LinkLine';
import { getTextHelpToppings } from '../operations';
import type { CoverageGroup } from '../records';
import { coverageHelpId, manualPath } from './plans';

const LEFT_OUT = 'Não faz parte deste plano';

interface Props {
  group: CoverageGroup;
  codigoItemModalidade: number;
  /** The amounts belong to an earlier choice, because the new ones are still loading. */
  isStale?: boolean;
  navigation: Navigation;
}

/** A plan's covers and services, including those that it lacks. Tapping one shows its description. */
export function CoverageRows({ group, codigoItemModalidade, isStale, navigation }: Props) {
  // The kind only words the error title. The help id comes from the caller, because covers derive
  // it from their code while assistances bring their own.
  async function describe(kind: 'cobertura' | 'assistência', title: string, codigoIdentificadorAjuda: string) {
    const text = await run(() => getTextHelpToppings({ codigoItemModalidade, codigoIdentificadorAjuda }), {
      title: `Erro ao resgatar descrição da ${kind}`,
    });
    // A failed request leaves `undefined`, and the error has been shown by then. An empty
    // description is still told.
    if (text !== undefined) tell({ title, text });
  }

  // An amount of 0 means that the plan lacks the cover. While stale, an included cover shows "…"
  // instead of its amount, but a missing one keeps its note.
  const coverages = group.listaCobertura.map(
    ({ codigoCobertura, textoNomeCobertura: label, valorImportanciaCobertura: amount }) => ({
      label,
      ...(amount > 0 ? { value: isStale ? '…' : inReais(amount) } : { description: LEFT_OUT }),
      onPress: () => describe('cobertura', label, coverageHelpId(codigoCobertura)),
    }),
  );
  // Assistances have no amount, so a flag tells whether they are included. The list may be absent,
  // which leaves the section without rows.
  const assistances = (group.listaAssistencia ?? []).map(
    ({ codigoIdentificadorAjuda, textoAssistencia: label, haveInThisPlan }) => ({
      label,
      description: haveInThisPlan ? undefined : LEFT_OUT,
      onPress: () => describe('assistência', label, codigoIdentificadorAjuda),
    }),
  );
  return (
    <>
      <Figures
        sections={[
          { title: 'Coberturas', rows: coverages },
          { title: 'Assistências', rows: assistances },
        ]}
      />
      <CardRows>
        <LinkLine
          icon="file-document"
          label="Manual de assistências"
          onPress={() => openStoredDocument(manualPath(group.codigoConjunto), 'Manual de assistências', navigation)}
        />
      </CardRows>
    </>
  );
}
