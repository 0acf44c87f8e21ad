/*
 * Transfers company points to an employee in the programme that the route names. The table of
 * programmes gives Pontara and Dotz the same set of functions, so loading, form and order share
 * one path. The form yields only codes, which give looks up in the loaded lists before it places
 * the order. A finished order replaces this screen with PointsSpent.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { order } from '@/journeys/order/order';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { writePoints } from '@/journeys/source';
import {
  consultarPontos,
  consultarPontosDotz,
  listDotzRecipients,
  listPartnerBenefits,
  listPontaraBenefits,
  listRecipients,
  redeemIntoDotz,
  redeemIntoPontara,
  verificateDotzParticipant,
} from './operations';
import { takesPart } from './programme';

/** The points programmes to which the company can transfer its points. */
const programmes = {
  Pontara: {
    // Pontara needs no check, so loadProgramme goes straight on to its lists.
    takesPart: async () => true,
    findPoints: consultarPontos,
    listOffers: listPontaraBenefits,
    listRecipients,
    redeem: redeemIntoPontara,
  },
  Dotz: {
    takesPart: () => takesPart(verificateDotzParticipant),
    findPoints: consultarPontosDotz,
    listOffers: listPartnerBenefits,
    listRecipients: listDotzRecipients,
    redeem: redeemIntoDotz,
  },
};

type Programme = keyof typeof programmes;

/** Returns null if the company doesn't take part. */
async function loadProgramme(programme: Programme) {
  // The local takesPart hides the imported function of that name, which the Dotz entry wraps
  // around its own request.
  const { takesPart, findPoints, listOffers, listRecipients } = programmes[programme];
  // Asked first and on its own, so that a company outside the programme causes none of the three
  // requests below. The screen tells this null from empty lists by the title of its message.
  if (!(await takesPart())) return null;
  // The three requests run together, and if one fails the whole load fails, so the form never
  // appears with only part of its data.
  const [points, offers, recipients] = await Promise.all([findPoints(), listOffers(), listRecipients()]);
  return { points, offers, recipients };
}

/**
 * A price equal to the balance can still be chosen: with 3000 points, an offer for 3000 is open
 * and one for 3001 is disabled. The result is spread into the option of the radio group.
 */
const priceOf = (price: number, points: number) =>
  price > points ? { description: 'Faltam pontos', disabled: true } : { description: `Custa ${writePoints(price)}` };

/** The company transfers points to one of its employees, in the programme where that person takes part. */
export default function RedeemPoints({ navigation, route }: ScreenProps<{ programme: Programme }>) {
  const { programme } = route.params;
  const query = useAnswer(loadProgramme, programme);
  // The defaults apply both before the data is there and when it is null, so the footer has no
  // button in either case.
  const { points = 0, offers = [], recipients = [] } = query.data ?? {};

  async function give(values: Record<string, any>) {
    // The form returns option ids. Offer codes were turned into text for them and need the same
    // conversion here, while recipient codes were used unchanged.
    const offer = offers.find(({ codigoBeneficio }) => String(codigoBeneficio) === values.offer);
    const recipient = recipients.find(({ codigoCliente }) => codigoCliente === values.recipient);
    if (!offer || !recipient) return;
    const { codigoBeneficio, quantidadePonto } = offer;
    const codigoClienteDestinatario = recipient.codigoCliente;
    // The order carries the price from the loaded offer along with the two codes, so the amount
    // sent is the one shown to the company.
    const wanted = { codigoBeneficio, quantidadePonto, codigoClienteDestinatario };
    const done = await order({
      title: `Enviar ${offer.nomeBeneficio} para ${recipient.nomeCliente}`,
      leave: () => navigation.navigate('CompanyPointsHome'),
      // The order can't be looked up: the company may have fewer points because of a colleague.
      send: () => programmes[programme].redeem(wanted),
    });
    if (!done) return;
    // Replacing the form keeps the company from going back to it and sending the same points
    // again.
    navigation.replace('PointsSpent', {
      title: 'Pontos enviados',
      text: `${recipient.nomeCliente} já pode usar os pontos.`,
      details: [
        { label: 'Para', value: recipient.nomeCliente },
        { label: 'Recebe', value: offer.nomeBeneficio },
        { label: 'Custou', value: writePoints(quantidadePonto) },
      ],
    });
  }

  // The button sits outside ScreenForm and submits it through its form behaviour. It therefore has
  // the same condition as the form: at least one offer and one recipient.
  return (
    <ScreenContainer
      header={`Passar para o ${programme}`}
      footer={offers.length > 0 && recipients.length > 0 && <Button label="Enviar pontos" onPressFormBehavior="submit" />}
    >
      <Loaded query={query}>
        {(loaded) =>
          !loaded?.offers.length || !loaded.recipients.length ? (
            <Message
              iconName="data-transfer"
              title={loaded ? 'Nada para trocar agora' : `A empresa não participa do ${programme}`}
              text="Os pontos continuam guardados."
            />
          ) : (
            <ScreenForm onSubmit={(values) => void give(values)}>
              <Details details={[{ label: 'A empresa tem', value: writePoints(points) }]} />
              <RadioButtonGroup
                name="offer"
                required
                label="Quanto enviar?"
                options={offers.map(({ codigoBeneficio, nomeBeneficio, quantidadePonto }) => ({
                  id: String(codigoBeneficio),
                  label: nomeBeneficio,
                  ...priceOf(quantidadePonto, points),
                }))}
              />
              <RadioButtonGroup
                name="recipient"
                required
                label="Para quem?"
                options={recipients.map(({ codigoCliente, nomeCliente }) => ({ id: codigoCliente, label: nomeCliente }))}
              />
            </ScreenForm>
          )
        }
      </Loaded>
    </ScreenContainer>
  );
}
