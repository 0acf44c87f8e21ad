/*
 * Shows one cheque in custody: its amount, its details and the pictures of its front and back. The
 * cheque itself arrives through the route, and only the pictures are requested here. Each
 * CheckSide runs its own query through loadImage, which leaves the choice of service to findImage.
 */
import { View } from 'react-native';
import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Image } from '@/design-system/components/icon/Image';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { type Check, findImage, isRejected, SIDES, type Side } from './operations';

export default function CheckImages({ route }: ScreenProps<{ check: Check }>) {
  // The screen shows the cheque as it was when the list opened it; a later change at the bank does
  // not reach these details.
  const { check } = route.params;
  return (
    <ScreenContainer header={<NavbarHeader title={`Cheque ${check.numeroCheque}`} />}>
      <AmountHead amount={inReais(check.valorCheque)} text={`de ${check.nomeEmitente}`} />
      <Details
        details={[
          ...fact('Situação', isRejected(check) ? 'Rejeitado' : 'Em custódia'),
          ...fact('Motivo', check.textoMotivoRejeicao),
          ...fact('Bom para', withSlashes(check.dataApresentacao)),
          ...fact('Protocolo', String(check.numeroProtocolo)),
        ]}
      />
      {SIDES.map((side) => (
        <CheckSide key={side.name} check={check} side={side} />
      ))}
    </ScreenContainer>
  );
}

/**
 * Unwraps the picture so that the query's data is the bare base64 text. A failed request rejects
 * here and becomes the failure of that side's query.
 */
const loadImage = async ({ check, side }: { check: Check; side: Side }) => (await findImage(check, side)).imagemBase64;

/** Each side loads on its own, and may fail on its own. */
function CheckSide({ check, side }: { check: Check; side: Side }) {
  const query = useAnswer(loadImage, { check, side });
  return (
    <>
      <SectionHeading>{side.name}</SectionHeading>
      <Loaded query={query} isPart>
        {(base64) => (
          <View style={checkShape}>
            <Image source={{ base64 }} resizeMode="contain" accessibilityLabel={`${side.name} do cheque`} />
          </View>
        )}
      </Loaded>
    </>
  );
}

/**
 * Width divided by height, 2.1875: a view 350 wide becomes 160 high. It reserves the space by
 * shape, whatever the size of the picture.
 */
const checkShape = { aspectRatio: 175 / 80 };
