/*
 * Shows how far the signing of a protocol has come, with one line for all people together and one
 * for each company. The protocol is loaded by its number, and each line counts the signatures in
 * its own list of signers. Pressing a line hands that list to the next screen, which needs no
 * request of its own.
 */
import type { ScreenFor, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { CreditPage } from '../../shared/CreditPage';
import { getProtocolDetail, type Signer } from '../operations';

export default function ProtocolSignaturesScreen({ navigation, route }: ScreenProps<{ protocoloGpa: number }>) {
  const { protocoloGpa } = route.params;
  const query = useAnswer(getProtocolDetail, { protocoloGpa });
  // A signer with a date has signed. Two dates among three signers give "Assinaturas: 2 de 3". A
  // company without representantes falls back to an empty list and shows 0 de 0.
  const group = (screen: ScreenFor<{ title: string; signers: Signer[] }>, title: string, signers: Signer[] = []) => (
    <NavigationLine
      key={title}
      label={title}
      description={`Assinaturas: ${signers.filter(({ dataAssinatura }) => dataAssinatura).length} de ${signers.length}`}
      onPress={() => navigation.navigate(screen, { title, signers })}
    />
  );
  // People and companies are joined for listIn, so the protocol counts as empty only if both lists
  // are. Either may be missing from the answer.
  return (
    <CreditPage heading="Assinaturas" title={`Protocolo ${protocoloGpa}`}>
      <Loaded
        query={query}
        listIn={({ intervenientesPf = [], intervenientesPj = [] }) => [...intervenientesPf, ...intervenientesPj]}
        empty={{ iconName: 'file-document', title: 'Ninguém precisa assinar este protocolo' }}
      >
        {({ intervenientesPf = [], intervenientesPj = [] }) => (
          <CardRows>
            {intervenientesPf.length > 0 && group('SignaturesPfListScene', 'Pessoas', intervenientesPf)}
            {intervenientesPj.map(({ razaoSocial, representantes }) =>
              group('SignaturesPjListScene', razaoSocial, representantes),
            )}
          </CardRows>
        )}
      </Loaded>
    </CreditPage>
  );
}
