import { isYes } from '@/core/text';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { type ReleaseDraft, releaseFlow } from '../flow';
import { OperationList } from './OperationList';
import { OperationOpener } from './OperationOpener';
import type { Opening } from './route';
import { SemiautomaticRelease } from './SemiautomaticRelease';

interface StartParams {
  /** In messages, this may be the text "true". So may `realizaLiberacaoSemiautomatica`. */
  fluxoAgro?: boolean | string;
  numeroUnicoOperacao?: number | string;
  realizaLiberacaoSemiautomatica?: boolean | string;
  codigoTipoParticularidade?: number;
}

/** Only the rural credit area opens a specific loan. Otherwise the customer chooses one. */
function draftOf({ fluxoAgro, numeroUnicoOperacao, ...params }: StartParams): ReleaseDraft {
  const isForOne = isYes(fluxoAgro) && Number(numeroUnicoOperacao) > 0;
  return {
    fluxoAgro: isYes(fluxoAgro),
    numeroUnicoOperacao: isForOne ? Number(numeroUnicoOperacao) : undefined,
    realizaLiberacaoSemiautomatica: isForOne && isYes(params.realizaLiberacaoSemiautomatica),
    codigoTipoParticularidade: params.codigoTipoParticularidade,
  };
}

/** The start of this area. It shows the customer's loans, or the one that was passed in. */
export default function ReleasableOperationsScreen(props: FlowProps<StartParams>) {
  const { draft, goTo, finish } = useFlow(releaseFlow, props, draftOf);
  const { numeroUnicoOperacao } = draft;

  if (numeroUnicoOperacao === undefined) {
    const open = ({ screen, changes }: Opening) =>
      screen === 'SummaryReleaseRequestScreen' ? finish(screen, changes) : goTo(screen, changes);
    return <OperationList kind={draft.codigoTipoParticularidade} onOpen={open} />;
  }
  const Start = draft.realizaLiberacaoSemiautomatica ? SemiautomaticRelease : OperationOpener;
  return <Start numeroUnicoOperacao={numeroUnicoOperacao} onOpen={({ screen, changes }) => finish(screen, changes)} />;
}
