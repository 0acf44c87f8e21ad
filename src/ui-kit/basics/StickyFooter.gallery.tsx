/*
 * Shows `KovStickyFooter` in the gallery, with one sample for each `type` of its configuration.
 */
import { Sample } from '@/design-system/gallery';
import { KovStickyFooter } from './KovStickyFooter';

/**
 * The amounts in the first sample add up: 1.200,00 + 118,90 = 1.318,90. The second passes its
 * configuration as a list, so that this form is shown as well. The long legend text gives the
 * caption a chance to wrap.
 */
export default () => (
  <>
    <Sample title="simple">
      <KovStickyFooter
        config={{
          type: 'simple',
          left: { text: 'Valor total a pagar', subtitle: 'Plano de previdência', subtitle2: 'Pecúlio por morte ou invalidez' },
          right: { text: 'R$ 1.318,90', subtitle: 'R$ 1.200,00', subtitle2: 'R$ 118,90' },
        }}
      />
    </Sample>
    <Sample title="text">
      <KovStickyFooter config={[{ type: 'text', title: 'Falta distribuir', text: '15%' }]} />
    </Sample>
    <Sample title="legend">
      <KovStickyFooter
        config={{
          type: 'legend',
          items: [
            { icon: 'check-circle', text: 'Renda fixa', color: '#14714A' },
            { icon: 'dollar-rising', text: 'Renda variável e fundos multimercado', color: '#B4540A' },
          ],
        }}
      />
    </Sample>
  </>
);
