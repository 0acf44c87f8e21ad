import { type ReactNode, useEffect, useState } from 'react';
import { Button } from '@/design-system/components/press/Button';
import type { Journey } from '@/journeys/flow/flow';
import { Tonvo } from '../assistant/Tonvo';
import type { ProposalDraft } from '../proposal/flow';
import { RuralPage } from '../RuralPage';

const INITIAL_HELPER_MESSAGE =
  'Os seguros são opcionais: incluir ou recusar não muda a análise do seu crédito. Você pode mudar de ideia até concluir a proposta.';

interface Props {
  flow: Pick<Journey<ProposalDraft>, 'draft' | 'change'>;
  progress: number;
  title: string;
  /** What the assistant says about this type of insurance. */
  help?: { title: string; text: string };
  onContinue(): void;
  children: ReactNode;
}

/** Layout of the insurance steps. The first one also shows a general explanation. */
export function InsuranceStep({ flow: { draft, change }, help, onContinue, children, ...page }: Props) {
  const [warning] = useState(draft.knowsInsurances ? undefined : INITIAL_HELPER_MESSAGE);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, after the explanation has been shown
  useEffect(() => {
    if (help) change({ knowsInsurances: true });
  }, []);
  return (
    <RuralPage {...page} step="Seguros" footer={<Button label="CONTINUAR" onPress={onContinue} />}>
      {children}
      {help && <Tonvo big warning={warning} {...help} />}
    </RuralPage>
  );
}
