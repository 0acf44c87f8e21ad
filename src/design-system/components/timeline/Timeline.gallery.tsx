/*
 * Gallery page for the `Stepper` and the `Timeline`, in their normal and reduced or enlarged
 * forms. The samples share one list of titles, with and without content, and cover reached, active
 * and later steps as well as events with few or many details.
 */
import { Sample } from '../../gallery';
import { Paragraph } from '../text/Paragraph';
import { Stepper, Timeline } from '.';

/**
 * The link needs a handler, but has nowhere to go in the gallery.
 */
const go = () => {};
const titles = ['Escolha do cartão', 'Benefícios', 'Fatura', 'Cartão', 'Confirmação dos Dados'];
/**
 * Each step has content, so tapping one of the first three, the ones reached in the sample,
 * changes the text below the marks.
 */
const steps = titles.map((title) => ({ title, content: <Paragraph>{`O que fazer em "${title}"`}</Paragraph> }));
/**
 * Without `content`, the compact samples show only the bar and the texts that their props ask for.
 */
const bare = titles.map((title) => ({ title }));

/**
 * In the first timeline, the second event fills nearly every optional part and the third has an
 * amount, while the large one omits `id`, so that its items are keyed by position.
 */
export default () => (
  <>
    <Sample title="Stepper">
      <Stepper steps={steps} currentProcessStepNumber={3} interactive />
    </Sample>
    <Sample title="Stepper compact">
      <Stepper steps={bare} currentProcessStepNumber={2} compact />
      <Stepper steps={bare} currentProcessStepNumber={2} compact compactShowDefaultTitle />
      <Stepper steps={bare} currentProcessStepNumber={4} activeStepNumber={4} compact titled interactive />
    </Sample>
    <Sample title="Timeline">
      <Timeline
        timelineItems={[
          { id: '1', label: 'Pedido recebido', info: '26/12/2026 às 09:41', iconName: 'ui-success' },
          {
            id: '2',
            label: 'Em análise pela nossa equipe de crédito imobiliário',
            content: 'Faltam dois documentos',
            info: 'Até 30/12/2026',
            paragraph: 'Envie o comprovante de renda e o de endereço para continuar.',
            linkNavigationProps: { label: 'Enviar documentos', onPress: go },
          },
          {
            id: '3',
            label: 'Dinheiro na conta',
            value: { data: '+ R$ 120.000,00', status: 'positive' },
            info: 'Previsto para janeiro',
          },
        ]}
      />
    </Sample>
    <Sample title="Timeline large">
      <Timeline
        size="large"
        timelineItems={[
          { label: 'Compra feita', info: 'Hoje' },
          { label: 'Compra confirmada', info: 'Amanhã' },
        ]}
      />
    </Sample>
  </>
);
