/*
 * Shows who receives the credit, divided by enterprise and then by contract. Each enterprise opens
 * with its contracts and their totals, followed by a list of recipients for each contract. The
 * request comes from the number in the draft, and each section keeps its own open or closed state.
 */
import { useState } from 'react';
import { writeMoney } from '@/core/text';
import { Accordion } from '@/design-system/components/line/Accordion';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { convertNumberOperation } from '../../shared/format';
import { releaseFlow } from '../flow';
import { ReleasePage } from '../ReleasePage';
import type { RequestedEnterprise } from '../records';
import { destinationsIn, enterprisesIn, subcontractsOf } from '../request/place';
import { allRequestedFor } from '../request/totals';
import { DestinationRows } from './DestinationRows';
import { useReleaseRequest } from './queries';

const CREDIT_DESTINATIONS_TITLE = 'Destinos do crédito';

/** The recipients of each contract that belongs to this loan. */
export default function ReleaseDestinationsDetailScreen(props: FlowProps) {
  const { draft } = useFlow(releaseFlow, props);
  const query = useReleaseRequest(draft.numeroSolicitacaoLiberacao ?? 0);
  // `listIn` collects recipients, not enterprises: two enterprises without a single recipient give
  // an empty list, the case that the empty text is for.
  return (
    <ReleasePage title="Destinos por contrato">
      <Loaded
        query={query}
        listIn={({ solicitacaoLiberacao }) => destinationsIn(enterprisesIn(solicitacaoLiberacao))}
        empty={{ iconName: 'user', title: 'O banco não informou quem recebe este crédito' }}
      >
        {({ solicitacaoLiberacao }) =>
          enterprisesIn(solicitacaoLiberacao).map((enterprise) => (
            <EnterpriseSection key={enterprise.numeroSequencialEmpreendimento} enterprise={enterprise} />
          ))
        }
      </Loaded>
    </ReleasePage>
  );
}

/**
 * One enterprise with its contracts. The recipients are rendered beside the accordion, not inside
 * it, so closing it wouldn't hide them by itself; `isOpen` controls both.
 */
function EnterpriseSection({ enterprise }: { enterprise: RequestedEnterprise }) {
  // Belongs to this section alone, so closing one enterprise leaves the others open.
  const [isOpen, setOpen] = useState(true);
  const subcontracts = subcontractsOf(enterprise);
  // `DestinationRows` merges all the subcontracts it gets under one title. Passing them one at a
  // time, each in its own array, gives every contract its own heading.
  return (
    <>
      <CardRows>
        <Accordion title={enterprise.textoDescricaoEmpreendimento} expanded={isOpen} onToggle={setOpen}>
          {subcontracts.map((subcontract) => (
            <SimpleLine
              key={subcontract.numeroSubcontratoOperacao}
              label={`Contrato ${convertNumberOperation(subcontract.numeroSubcontratoOperacao)}`}
              value={writeMoney(allRequestedFor(subcontract))}
            />
          ))}
        </Accordion>
      </CardRows>
      {isOpen &&
        subcontracts.map((subcontract) => (
          <DestinationRows
            key={subcontract.numeroSubcontratoOperacao}
            title={`${CREDIT_DESTINATIONS_TITLE}, contrato ${convertNumberOperation(subcontract.numeroSubcontratoOperacao)}`}
            subcontracts={[subcontract]}
          />
        ))}
    </>
  );
}
