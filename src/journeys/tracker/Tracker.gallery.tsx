import { Sample } from '@/design-system/gallery';
import { CardRows } from '../pages/CardRows';
import { ProposalRow, ProposalStateCard, ProposalSteps } from './Tracker';

const go = () => {};
const toDo = { label: 'Não iniciada', tone: 'to do' } as const;
const next = { title: 'Proponentes', description: 'Quem compra com você', state: toDo, onPress: go };

export default () => (
  <>
    <Sample title="ProposalSteps">
      <ProposalSteps
        next={next}
        steps={[
          { title: 'Imóvel', description: 'Quem pode mostrar', state: { label: 'Concluída', tone: 'done' }, onPress: go },
          next,
          { title: 'Documentos', description: 'Fotos ou PDFs', state: { label: 'Com pendência', tone: 'returned' }, onPress: go },
          { title: 'Análise de crédito', description: 'Valores, prazo e dia do débito', state: toDo, onPress: go },
        ]}
      />
    </Sample>
    <Sample title="ProposalStateCard">
      <ProposalStateCard state={{ label: 'Crédito aprovado', tone: 'approved', text: 'Agora diga quem vende o veículo.' }} />
      <ProposalStateCard state={{ label: 'Documento devolvido', tone: 'returned' }} reason="A foto está cortada." />
    </Sample>
    <Sample title="ProposalRow">
      <CardRows>
        <ProposalRow title="Proposta 7001" state={{ label: 'Em análise', tone: 'waiting' }} onPress={go} />
        <ProposalRow title="Proposta 6912" description="R$ 350.000,00" state={{ label: 'Cancelada', tone: 'ended' }} />
      </CardRows>
    </Sample>
  </>
);
