/*
 * Gallery sample of `ProposalSteps` with four steps that between them show a finished step, the
 * highlighted next one, a returned one and a plain one still ahead.
 */
import { Sample } from '@/design-system/gallery';
import { ProposalSteps } from './Tracker';

const ahead = { state: { label: 'Não iniciada', tone: 'to do' }, onPress() {} } as const;
/**
 * Passed both in `steps` and as `next`, because `ProposalSteps` compares by identity. A copy with
 * equal fields wouldn't stand out.
 */
const next = { ...ahead, title: 'Proponentes', description: 'Quem compra com você' };

export default () => (
  <Sample title="ProposalSteps">
    <ProposalSteps
      next={next}
      steps={[
        { ...ahead, title: 'Imóvel', description: 'Quem pode mostrar', state: { label: 'Concluída', tone: 'done' } },
        next,
        { ...ahead, title: 'Documentos', description: 'Fotos ou PDFs', state: { label: 'Com pendência', tone: 'returned' } },
        { ...ahead, title: 'Análise de crédito', description: 'Valores, prazo e dia do débito' },
      ]}
    />
  </Sample>
);
