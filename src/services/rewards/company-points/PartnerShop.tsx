/*
 * Takes the company to the partner's shop, which opens outside this screen. Each press of the
 * button requests an address for the current customer code, checks it and opens it. The address is
 * never kept in state, so a second press requests it again.
 */
import { KovError } from '@/core/errors';
import { KovLinking } from '@/core/files';
import type { ScreenProps } from '@/core/navigation';
import { isSecurePage } from '@/core/records';
import { KovUser } from '@/core/user';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Message } from '@/journeys/pages/Message';
import { run } from '@/journeys/task/run';
import { getTokenMinutrade } from './operations';

/**
 * The shop identifies the company by a token for a single visit. The address is opened directly, so that the token isn't passed
 * through a route.
 */
const enterShop = () =>
  run(async () => {
    const { textoLinkLoja } = await getTokenMinutrade({ codigoCliente: KovUser.mci });
    // The address is known only from the answer, so it is checked before anything opens. The throw
    // skips openURL and gives run the message for the customer.
    if (!isSecurePage(textoLinkLoja)) throw new KovError('A loja está indisponível no momento.');
    await KovLinking.openURL(textoLinkLoja);
  });

export default function PartnerShop(_: ScreenProps) {
  return (
    <ScreenContainer header="Loja de benefícios" footer={<Button label="Ir para a loja" onPress={() => void enterShop()} />}>
      <Message
        picture={<Illustration illustration="redirect" size="small" />}
        title="Você vai para a página da Minutrade"
        text="Lá a empresa escolhe produtos e paga com os pontos."
      />
    </ScreenContainer>
  );
}
