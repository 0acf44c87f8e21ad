/*
 * Shows one cheque in custody with its details and the pictures of both sides. The route brings
 * only a protocol number; the cheque is picked from the answer of listCheques, so the screen
 * follows that query when it changes. Once the cheque is found, ChequeContent is drawn, and each
 * ChequeSide then loads its own picture.
 */
import { View } from 'react-native';
import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { Image } from '@/design-system/components/icon/Image';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { type Cheque, findImage, isRejected, listCheques, SIDES, type Side } from './operations';

export default function ChequeImages({ route }: ScreenProps<{ numeroProtocolo: number }>) {
  const { numeroProtocolo } = route.params;
  const query = useAnswer(listCheques, undefined, {
    // A filter rather than a find: when the cheque has left the list, the result is an empty
    // array, and Loaded shows the text about the statement instead of the content.
    select: (cheques) => cheques.filter((cheque) => cheque.numeroProtocolo === numeroProtocolo),
  });
  // The header is drawn before the answer arrives and also when the cheque is gone, so the number
  // falls back to empty text.
  const { numeroCheque = '' } = query.data?.[0] ?? {};
  return (
    <ScreenContainer header={`Cheque ${numeroCheque}`}>
      <Loaded
        query={query}
        empty={{
          iconName: 'file-dollar',
          title: 'Este cheque não está mais em custódia',
          text: 'Se ele foi compensado, o valor está no seu extrato.',
          action: { label: 'Ver extrato', opens: 'AccountStatementEntry' },
        }}
      >
        {([cheque]) => <ChequeContent cheque={cheque} />}
      </Loaded>
    </ScreenContainer>
  );
}

/**
 * The pictures are requested only when this is mounted, which takes a cheque from the list;
 * findImage needs its rejection mark to choose the service.
 */
const ChequeContent = ({ cheque }: { cheque: Cheque }) => (
  <>
    <AmountHead amount={inReais(cheque.valorCheque)} text={`de ${cheque.nomeEmitente}`} />
    <Details
      details={[
        ...fact('Situação', isRejected(cheque) ? 'Rejeitado' : 'Em custódia'),
        ...fact('Motivo', cheque.textoMotivoRejeicao),
        ...fact('Bom para', withSlashes(cheque.dataApresentacao)),
        ...fact('Protocolo', String(cheque.numeroProtocolo)),
      ]}
    />
    {SIDES.map((side) => (
      <ChequeSide key={side.name} cheque={cheque} side={side} />
    ))}
  </>
);

/**
 * Takes one object because the query hands over a single argument, and returns the bare base64
 * text for the image.
 */
const loadImage = async ({ cheque, side }: { cheque: Cheque; side: Side }) => (await findImage(cheque, side)).imagemBase64;

/** Each side loads on its own, and may fail on its own. */
function ChequeSide({ cheque, side }: { cheque: Cheque; side: Side }) {
  const query = useAnswer(loadImage, { cheque, side });
  return (
    <>
      <SectionHeading>{side.name}</SectionHeading>
      <Loaded query={query} isPart>
        {(base64) => (
          <View style={chequeShape}>
            <Image source={{ base64 }} resizeMode="contain" accessibilityLabel={`${side.name} do cheque`} />
          </View>
        )}
      </Loaded>
    </>
  );
}

/**
 * Width divided by height, 2.1875: a view 350 wide becomes 160 high.
 */
const chequeShape = { aspectRatio: 175 / 80 };
