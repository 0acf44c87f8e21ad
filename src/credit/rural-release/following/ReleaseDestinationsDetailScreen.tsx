import { Fragment, useState } from 'react';
import { Card } from '@/design-system/components/card/Card';
import { Accordion } from '@/design-system/components/line/Accordion';
import { writeReais } from '@/journeys/amounts/writeReais';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { releaseFlow } from '../flow';
import { ReleasePage } from '../ReleasePage';
import type { RequestedEnterprise } from '../records';
import { requestedFor } from '../request/totals';
import { DestinationRows } from './DestinationRows';
import { useReleaseRequest } from './queries';

const CREDIT_DESTINATIONS_TITLE = 'Destinos do crédito';

/** Who gets the credit of each contract that the operation is made of. */
export default function ReleaseDestinationsDetailScreen(props: FlowProps) {
  const { draft } = useFlow(releaseFlow, props);
  const query = useReleaseRequest(draft.numeroSolicitacaoLiberacao ?? 0);
  return (
    <ReleasePage title="Destinos por contrato">
      <Loaded query={query}>
        {({ solicitacaoLiberacao }) =>
          solicitacaoLiberacao.detalhamento.empreendimentosFinanciados.map((enterprise) => (
            <EnterpriseSection key={enterprise.numeroSequencialEmpreendimento} enterprise={enterprise} />
          ))
        }
      </Loaded>
    </ReleasePage>
  );
}

function EnterpriseSection({ enterprise }: { enterprise: RequestedEnterprise }) {
  const [isOpen, setOpen] = useState(true);
  return (
    <>
      <Card>
        <Accordion title={enterprise.textoDescricaoEmpreendimento} expanded={isOpen} onToggle={setOpen} />
      </Card>
      {isOpen &&
        enterprise.subcontratosOperacao.map((subcontract) => (
          <Fragment key={subcontract.numeroSubcontratoOperacao}>
            <Details
              details={[
                ...fact('Contrato', String(subcontract.numeroSubcontratoOperacao)),
                ...fact('Valor solicitado', writeReais(requestedFor({ subcontratosOperacao: [subcontract] }))),
              ]}
            />
            <DestinationRows title={CREDIT_DESTINATIONS_TITLE} subcontracts={[subcontract]} />
          </Fragment>
        ))}
    </>
  );
}
