/*
 * Lists the signers of one group with their role and whether they have signed. Everything shown
 * comes from the route, so the list is as old as the answer that the previous screen loaded.
 */
import type { ScreenProps } from '@/core/navigation';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { CreditPage } from '../../shared/CreditPage';
import type { Signer } from '../operations';

export default function SignatureList({ route }: ScreenProps<{ title: string; signers: Signer[] }>) {
  // A signer without dataAssinatura is still due and gets the clock instead of the check mark.
  const { title, signers } = route.params;
  return (
    <CreditPage heading="Assinaturas" title={title}>
      <CardRows>
        {signers.map(({ nome, papel, dataAssinatura }) => (
          <SimpleLine
            key={`${nome} ${papel}`}
            prefixIconProps={{ name: dataAssinatura ? 'check' : 'ui-clock' }}
            label={nome}
            description={`${papel} · ${dataAssinatura ? `assinou em ${dataAssinatura}` : 'falta assinar'}`}
          />
        ))}
      </CardRows>
    </CreditPage>
  );
}
