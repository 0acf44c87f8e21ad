/*
 * Shows how each batch of a release ended, in four lists under a heading that outcomeOf derives
 * from the same responses. Unconfirmed and refused batches come first and the released ones last.
 * Closing the screen resets the module to SpecialReleaseScreen instead of going back to the
 * summary, whose batches have just been signed.
 */
import { KovNavigation, routeTo, type ScreenProps } from '@/core/navigation';
import { tell } from '@/journeys/asking/ask';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { BatchSummaryList } from './BatchSummaryList';
import { outcomeOf } from './outcome';
import { type BatchResponses, noResponses } from './release';

const PENDING_SIGNATURES_LABEL = 'Aguardando assinatura';
const SUCCESS_RELEASE_BODY_TEXT_PENDENCY =
  'Este lote só é pago depois que outra pessoa autorizada entrar com a própria chave e assinar em “Liberar remessa”.';

const explainPendency = () => tell({ title: PENDING_SIGNATURES_LABEL, text: SUCCESS_RELEASE_BODY_TEXT_PENDENCY });

export default function RemittanceReleaseResult({
  navigation,
  route,
}: ScreenProps<{ batchResponses?: Partial<BatchResponses> }>) {
  // The route may bring some of the lists or none. Empty lists fill the gaps, so the code below
  // can map each of them; with none at all, outcomeOf reports a release without confirmation.
  const responses = { ...noResponses(), ...route.params.batchResponses };
  const { released, pendingSignature, errors, unknown } = responses;
  return (
    <ResultScreen
      {...outcomeOf(responses)}
      next={{ label: 'Voltar aos lotes' }}
      onClose={() => KovNavigation.moduleResetTo(routeTo('SpecialReleaseScreen'), navigation)}
    >
      <BatchSummaryList title="Sem confirmação" items={unknown.map((batch) => ({ batch }))} />
      <BatchSummaryList title="Não liberados" items={errors.map(({ batch, message }) => ({ batch, note: message }))} />
      <BatchSummaryList
        title={PENDING_SIGNATURES_LABEL}
        items={pendingSignature.map(({ batch, pendencyNumber }) => ({
          batch,
          note: pendencyNumber ? `Pendência ${pendencyNumber}` : '',
        }))}
        onPress={explainPendency}
      />
      <BatchSummaryList
        title="Liberados"
        items={released.map((batch) => ({ batch, note: [batch.situacao, batch.dataDebito].filter(Boolean).join(': ') }))}
      />
    </ResultScreen>
  );
}
