import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { queryClient } from '@/core/query';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import type { FlowProps } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Figures } from '../../kit/Figures';
import { LinkLine } from '../../kit/LinkLine';
import { QuoteScreen } from '../QuoteScreen';
import { stepQuery, useQuote } from '../quote';
import { hire } from './hire';

const AGREEMENT = { id: 'agreed', label: 'Li e aceito as condições gerais, e confirmo os dados acima' };

export default function ConfirmationStep(props: FlowProps) {
  const quote = useQuote(props);
  const {
    draft,
    product: { hiring },
  } = quote;
  const query = useQuery(
    stepQuery(quote, 'summary', () => hiring.summary(draft, quote.goTo)),
    queryClient,
  );
  const [isAgreed, setAgreed] = useState(false);
  const submit = () => void hire(quote);
  return (
    <QuoteScreen
      onSubmit={submit}
      quote={quote}
      title="Confira antes de contratar"
      next={query.data && { label: hiring.action(draft) }}
    >
      <Loaded query={query} shapes={3}>
        {(sections) => (
          <>
            <Figures sections={sections} />
            <CardRows>
              <LinkLine
                icon="file-document"
                label="Condições gerais"
                onPress={() => hiring.openConditions(props.navigation, draft)}
              />
            </CardRows>
            <CheckboxGroup
              name="agreement"
              options={[AGREEMENT]}
              checkedIds={new Set(isAgreed ? [AGREEMENT.id] : [])}
              onCheck={(ids) => setAgreed(ids.size > 0)}
              customValidation={() => (isAgreed ? undefined : 'Aceite as condições para contratar.')}
            />
          </>
        )}
      </Loaded>
    </QuoteScreen>
  );
}
