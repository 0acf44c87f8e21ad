/*
 * Tells the customer why a card couldn't be requested. It replaces the page on which the order
 * failed, gets the error through the route and reports it once to analytics.
 */
import { useEffect } from 'react';
import type { KovError } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { handleClose, sendEvent } from './events';

/**
 * Works without any error at all. An empty title also gets the default, hence `||` instead of
 * `??`.
 */
const parseErrorObject = ({ title, subject, errorSequential }: Partial<KovError> = {}) => ({
  title: title || 'Não foi possível pedir o cartão',
  subject,
  occurrence: errorSequential ? String(errorSequential) : '',
});

export default function CardOnboardingErrorHandler({ route }: ScreenProps<{ error?: Partial<KovError> }>) {
  const { title, subject, occurrence } = parseErrorObject(route.params.error);
  // Depends on the title, so that rendering again doesn't report the same error twice.
  useEffect(() => sendEvent('error', 'error', 'error', { 'motivo erro - ': title }), [title]);
  return (
    <ResultScreen
      kind="failed"
      title={title}
      text={subject}
      details={fact('Ocorrência', occurrence)}
      next={{ label: 'Fechar' }}
      onClose={handleClose('error')}
    />
  );
}
