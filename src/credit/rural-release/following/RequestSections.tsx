/*
 * Lays out a request from top to bottom: amount, state, messages, analysis, recipients, expenses,
 * insurance and total cost. The request itself arrives ready from the parent, while expenses and
 * insurance are queried here by its number. The agreement and all navigation stay with the parent,
 * which is told about them through callbacks.
 */
import type { ScreenFor } from '@/core/navigation';
import { inReais } from '@/core/text';
import { Switch } from '@/design-system/components/choice/Switch';
import type { IconPropsType } from '@/design-system/components/icon/Icon';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import type { StateView } from '@/journeys/tracker/states';
import { ProposalStateCard } from '@/journeys/tracker/Tracker';
import { yearly } from '../../shared/figures';
import type { Occurrence } from '../records';
import { enterprisesIn, subcontractsOf } from '../request/place';
import { DeductedExpenses } from './DeductedExpenses';
import { DestinationRows } from './DestinationRows';
import { OfferedInsurance } from './OfferedInsurance';
import { getAnalysisOccurrenceDisplayProperty, getOccurrenceDisplayProperty } from './occurrences';
import { type FollowedRequest, useExpenses, useInsurance } from './queries';
import { formatarDespesasSolicitacaoLiberacao } from './scenario';

const TOTAL_EFFECTIVE_COST_ACRONYM_LABEL = 'CET';
const TOTAL_EFFECTIVE_COST_LABEL = 'Custo efetivo total';
const AGREEMENT_WITH_THE_TOTAL_EFFECTIVE_COST_LABEL = 'Concordo com o custo efetivo total';

/**
 * What the parent supplies and decides. The component keeps no state of its own, so a change to
 * the agreement shows only once the parent passes a new `isGiven`.
 */
interface Props {
  data: FollowedRequest;
  state: StateView;
  /** The remaining messages, without the one used as title. */
  occurrences: Occurrence[];
  /** Undefined once the customer no longer needs to agree. */
  agreement?: { isGiven: boolean; onChange?(isGiven: boolean): void };
  /**
   * Called here for the recipients by contract and, if the request has a total effective cost, for
   * its details.
   */
  onOpen(screen: ScreenFor<{ flow: string }>): void;
  /**
   * Reaches `OfferedInsurance` as `onChoose`, so it is offered only when the bank allows more than
   * one action.
   */
  onChooseInsurance(): void;
}

/** The key is the message's place, because two messages can be identical. */
const notice = (place: number, text: string, look?: Pick<IconPropsType, 'name' | 'status'>) => (
  <SimpleLine key={place} label={text} prefixIconProps={look} />
);

/** All of the bank's data about a request. */
export function RequestSections({ data, state, occurrences, agreement, onOpen, onChooseInsurance }: Props) {
  // `existeCet` governs both the cost line and the agreement switch: without a cost there is
  // nothing to agree to, even if `agreement` is passed. An agreement without `onChange` is still
  // shown, but its switch is disabled.
  const { informacoesBasicas, resultadoAnalise, existeCet } = data.solicitacaoLiberacao;
  // All enterprises are listed with their recipients, but the cost line uses only the first one's
  // rate, as the cost details screen does. An empty list leaves that rate undefined.
  const enterprises = enterprisesIn(data.solicitacaoLiberacao);
  // Expenses and insurance have their own queries and their own `Loaded`, so the rest of the
  // request can be read while either of them is still loading.
  // `formatarDespesasSolicitacaoLiberacao` turns the bank's groups into the flat list that
  // `DeductedExpenses` expects.
  const expenses = useExpenses(informacoesBasicas.numeroSolicitacaoLiberacao);
  const insurance = useInsurance(informacoesBasicas.numeroSolicitacaoLiberacao);
  // The analysis is left out if the customer may only consult the request. Otherwise an analysis
  // without occurrences counts as an empty list. Messages and analysis results both go through
  // `notice`, but take their icons from different functions, because `codigoTipoOcorrencia` and
  // `codigoResultadoRegra` are separate sets of codes: 2 is an alert in one and an unmet rule in
  // the other.
  return (
    <>
      <AmountHead
        amount={inReais(informacoesBasicas.valorSolicitacaoLiberacao)}
        text={informacoesBasicas.operacaoCredito.textoDescricaoOperacao}
      />
      <ProposalStateCard state={state} />
      <CardRows>
        {occurrences.map((each, place) =>
          notice(place, each.textoDescricaoOcorrencia, getOccurrenceDisplayProperty(each.codigoTipoOcorrencia)),
        )}
      </CardRows>
      {!data.acoesPermitidasEventos.permiteApenasConsultarSolicitacao && (
        <CardRows title="Resultado da análise">
          {(resultadoAnalise.ocorrenciasAnalise ?? []).map((each, place) =>
            notice(place, each.textoDescricaoOcorrenciaAnalise, getAnalysisOccurrenceDisplayProperty(each.codigoResultadoRegra)),
          )}
        </CardRows>
      )}
      {enterprises.map((enterprise) => (
        <DestinationRows
          key={enterprise.numeroSequencialEmpreendimento}
          title={enterprise.textoDescricaoEmpreendimento}
          subcontracts={subcontractsOf(enterprise)}
        />
      ))}
      <Loaded what="as despesas" query={expenses}>
        {({ despesasSolicitacaoLiberacao: groups }) => (
          <DeductedExpenses expenses={formatarDespesasSolicitacaoLiberacao(groups)} />
        )}
      </Loaded>
      <Loaded what="o seguro" query={insurance}>
        {({ seguroPrestamista }) => <OfferedInsurance insurance={seguroPrestamista} onChoose={onChooseInsurance} />}
      </Loaded>
      <CardRows>
        <NavigationLine
          prefixIconProps={{ name: 'files' }}
          label="Destinos por contrato"
          onPress={() => onOpen('ReleaseDestinationsDetailScreen')}
        />
        {existeCet && (
          <NavigationLine
            prefixIconProps={{ name: 'percent-box' }}
            label={TOTAL_EFFECTIVE_COST_ACRONYM_LABEL}
            description={TOTAL_EFFECTIVE_COST_LABEL}
            value={yearly(enterprises[0]?.percentualCustoEfetivoTotalAnual)}
            onPress={() => onOpen('DetailsOfTheTotalEffectiveCostScreen')}
          />
        )}
        {existeCet && agreement && (
          <Switch
            label={AGREEMENT_WITH_THE_TOTAL_EFFECTIVE_COST_LABEL}
            value={agreement.isGiven}
            disabled={!agreement.onChange}
            onValueChange={agreement.onChange}
          />
        )}
      </CardRows>
    </>
  );
}
