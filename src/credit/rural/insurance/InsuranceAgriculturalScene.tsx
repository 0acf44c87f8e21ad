/*
 * Shows the crop insurances as cards and lets the customer include or drop the selected one. The
 * insurances live in the proposal flow's draft, while the screen itself only remembers which card
 * is selected. Turning one on or off puts an updated list into the draft, and from there the cards
 * and the offer below them are drawn again. Continuing leads to the life insurance check.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { inReais } from '@/core/text';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { KovSelectableCards } from '@/ui-kit/choice/KovSelectableCards';
import { ruralFlow } from '../proposal/flow';
import { getInsuranceLife } from './checks';
import { InsuranceOffer } from './InsuranceOffer';
import { InsuranceStep } from './InsuranceStep';
import { turnAgricultural } from './inclusion';

const HELP = {
  title: 'Sobre os seguros agrícolas',
  text: [
    'O seguro agrícola garante o pagamento do custeio da lavoura quando há quebra de produção, causada por alguns eventos de risco.',
    'Já o seguro agrícola faturamento, além de proteger sua produção, garante o valor das vendas e o preço do produto.',
    'Toque sobre os seguros para conhecer melhor as condições dos contratos.',
    'Se não tiver interesse, desmarque as opções correspondentes e toque em Continuar.',
  ].join('\n\n'),
};

/**
 * Negative margins let the row of cards reach 16 further on both sides than the content around it.
 */
const fromEdgeToEdge = { marginHorizontal: -16 };

/** Insurance for the crop. */
export default function InsuranceAgriculturalScene(props: FlowProps) {
  const flow = useFlow(ruralFlow, props);
  const { numeroProposta, agricultural } = flow.draft;
  const insurances = agricultural?.listaSeguro ?? [];
  // A position in the list, not an insurance. It stays valid after a turn, because the replaced
  // insurance keeps its place.
  const [selected, setSelected] = useState(0);
  // Undefined when the list is empty, and then no offer is shown.
  const insurance = insurances[selected];
  const offer = useRef<View>(null);

  // Replaces just the selected insurance by what `turnAgricultural` returns. With A and B listed
  // and B selected, the new list is A and the turned B. The match is by object identity, so it
  // must use the same `insurances` that `insurance` was taken from.
  async function turn() {
    const turned = await turnAgricultural(numeroProposta, insurance);
    const listaSeguro = insurances.map((each) => (each === insurance ? turned : each));
    // The other fields of `agricultural` are copied, so only the list changes.
    flow.change({ agricultural: { ...agricultural, listaSeguro } });
  }

  // Card keys are list positions written as text. A key that isn't a number selects the first
  // card.
  return (
    <InsuranceStep
      flow={flow}
      progress={80}
      title="Proteger sua lavoura?"
      help={HELP}
      onContinue={() => void getInsuranceLife(flow)}
    >
      <KovSelectableCards
        id="id_kov_selectable_cards"
        style={fromEdgeToEdge}
        template="medium"
        icon
        initialKey={String(selected)}
        data={insurances.map(({ nomeSeguro, valorPremio, cotacao }, place) => ({
          key: String(place),
          lead: cotacao ? 'Incluído' : 'Opcional',
          icon: 'agro',
          title: { text: nomeSeguro },
          description: inReais(valorPremio),
        }))}
        callback={({ key }) => setSelected(Number(key) || 0)}
        accessibilityCallbackTarget={offer}
      />
      {insurance && (
        <View ref={offer} style={{ gap: 12 }}>
          <InsuranceOffer insurance={insurance} isIncluded={insurance.cotacao !== undefined} onTurn={() => void turn()} />
        </View>
      )}
    </InsuranceStep>
  );
}
