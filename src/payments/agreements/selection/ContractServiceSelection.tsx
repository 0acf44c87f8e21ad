/*
 * Lets a company choose which products to contract, or shows why it can't choose now. An offer is
 * loaded for the current version and `startsAnew`; its `stop` decides between a message and the
 * product cards. Marked products that are still on offer go through `propose` and
 * `contractWhenReady`, and the resulting draft starts `contractFlow`. A contract that awaits a
 * signature skips those calls and enters the same flow directly. The proposal number is kept in a
 * ref, so that repeated attempts change one proposal.
 */
import { useRef, useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { hasAnswered } from '@/journeys/task/refused';
import { run } from '@/journeys/task/run';
import { ANOTHER_HAS_TO_SIGN, BIC_SCREEN_TYPE, NEXT } from '../constants';
import { contractFlow, contractWhenReady, currentVersion, gravarBic } from '../journey';
import type { Version } from '../operations';
import { namesOf, PRODUCTS, type Product } from '../products';
import { ProductChoice } from './ProductChoice';
import { propose } from './propose';
import { loadOffer, type Offer } from './situation';

/**
 * Apart from `replaceable`, the keys are values of `offer.stop` and are looked up with it, so they
 * must match exactly. The second signature has no text here because the screen fills in the names
 * of the proposed products.
 */
const stops = {
  inconsistency: {
    iconName: 'ui-warning',
    title: 'Sua última proposta precisa de revisão',
    text: 'Ela não combina com os serviços que a empresa tem hoje. Fale com sua agência para continuar.',
  },
  replaceable: {
    iconName: 'file-document',
    title: 'Sua última proposta não pode ser retomada',
    text: 'Você pode fazer outra.',
  },
  'in contracting': {
    iconName: 'ui-clock',
    title: 'Há um serviço em contratação',
    text: 'Você poderá contratar outros assim que ele for concluído.',
  },
  'second signature': { iconName: 'ui-clock', title: 'Um contrato aguarda assinatura' },
};

/**
 * Turns the single input object of the query into the two arguments of `loadOffer`. Being outside
 * the component, it stays the same function on every render.
 */
const findOffer = ({ version, startsAnew }: { version: Version; startsAnew: boolean }) => loadOffer(version, startsAnew);

export default function ContractServiceSelection({ navigation }: ScreenProps) {
  // Kept in state without a setter, so the query, the proposal and the draft all use one version
  // for as long as the screen is mounted.
  const [version] = useState(currentVersion);
  const [startsAnew, setStartsAnew] = useState(false);
  const query = useAnswer(findOffer, { version, startsAnew });
  const offer = query.data;
  const [marked, setMarked] = useState<Product[]>([]);
  // Derived from the offer on each render, so a marked product that a newer offer no longer has
  // drops out. The order is that of the offer: with bill, deposit and newPayment on offer, marking
  // newPayment and then bill gives bill, newPayment. While no offer is loaded, the result is
  // empty.
  const products = offer?.offered.filter((product) => marked.includes(product)) ?? [];
  const toggle = (product: Product) =>
    setMarked((all) => (all.includes(product) ? all.filter((other) => other !== product) : [...all, product]));
  // If the customer returns to this screen, the same proposal is changed.
  const proposal = useRef<number>(undefined);

  // Runs both bank steps inside `run` and touches the state of the screen and the flow only after
  // they have produced a draft.
  async function goOn() {
    const draft = await run(async () => {
      // The number is stored before `contractWhenReady` is called. If that call fails, the next
      // press changes this proposal instead of adding a second one. The number from the ref goes
      // before the one in the offer, which only matters on the first attempt.
      proposal.current = await propose(products, version, proposal.current ?? offer?.covenantContractingProposalNumber);
      const begun = { version, products, covenantContractingProposalNumber: proposal.current };
      // True for deposit alone; deposit with bill gives false. An empty choice would also give
      // true, but the button is disabled then.
      const needsNoSetUp = products.every((product) => product === 'deposit');
      return { ...begun, ...(await contractWhenReady(begun, needsNoSetUp)) };
    });
    // Without a draft the screen stays as it is, with the choice still marked, so the customer can
    // press again.
    if (!draft) return;
    // The customer may come back to change the choice. For this screen, the proposal isn't an earlier one.
    setStartsAnew(true);
    // Reached only with a draft, so attempts that fail aren't recorded.
    gravarBic(BIC_SCREEN_TYPE.SELECT_PRODUCT, products);
    contractFlow.begin(draft, navigation);
  }

  // Enters the flow with the products and contract that the bank already holds. Nothing is
  // proposed here, and a missing proposal number becomes 0. The `isSecondSignature` mark sets this
  // draft apart from the one made in `goOn`.
  function readPending({ proposed, contract, covenantContractingProposalNumber = 0 }: Offer) {
    contractFlow.begin(
      { version, products: proposed, contract, covenantContractingProposalNumber, isSecondSignature: true },
      navigation,
    );
  }

  // Changes the input of the query, so the offer is loaded again with `startsAnew` true. The
  // button in the footer then disappears, even if that second request fails too.
  const anew = { label: 'Fazer nova proposta', onPress: () => setStartsAnew(true) };
  // False also when nothing stops the customer but the offer is empty or has no button to go on.
  // The body then says that there is nothing more to contract, instead of showing cards without a
  // way forward.
  const mayGoOn = offer && !offer.stop && offer.hasGoOnButton && offer.offered.length > 0;
  return (
    <ScreenContainer
      header="Contratar serviços"
      footer={
        mayGoOn ? (
          <Button label={NEXT} disabled={products.length === 0} onPress={goOn} />
        ) : (
          // The bank may refuse to tell the last proposal of a company that has never made one.
          !offer && !startsAnew && hasAnswered(query) && <Button {...anew} />
        )
      }
    >
      <Loaded query={query}>
        {(offer) => {
          // Handled before the other stops, because it needs the names of the products and an
          // action that depends on who has to sign.
          if (offer.stop === 'second signature') {
            const names = namesOf(offer.proposed);
            // When a colleague has to sign, this user gets no button to sign or to start anew.
            if (offer.awaitsColleague) return <Message {...stops[offer.stop]} text={`${names}\n${ANOTHER_HAS_TO_SIGN}`} />;
            const action = { label: 'Ler e assinar', onPress: () => readPending(offer) };
            return (
              <>
                <Message {...stops[offer.stop]} text={names} action={action} />
                {offer.mayStartAnew && <Button {...anew} kind="transparent" />}
              </>
            );
          }
          // Has to come before the general case below, which would show the same stop with the
          // advice to call the branch and without a button.
          if (offer.stop === 'inconsistency' && offer.mayStartAnew) return <Message {...stops.replaceable} action={anew} />;
          // What remains is an inconsistency that can't be replaced, or a service in contracting.
          // Neither offers an action.
          if (offer.stop) return <Message {...stops[offer.stop]} />;
          return (
            <>
              {mayGoOn ? (
                <>
                  <Title>Do que sua empresa precisa?</Title>
                  {offer.offered.map((product) => (
                    <ProductChoice
                      key={product}
                      product={product}
                      fees={offer.fees[product]}
                      isChosen={products.includes(product)}
                      onPress={() => toggle(product)}
                    />
                  ))}
                </>
              ) : (
                <Message
                  iconName="check"
                  title="Nada mais a contratar por aqui"
                  text="Para outros serviços, fale com sua agência."
                />
              )}
              {offer.mayLackBill && offer.offered.includes('bill') && (
                <Note>O banco ainda confirma se sua empresa pode emitir boletos. Você fica sabendo antes de assinar.</Note>
              )}
              {offer.pendingRestrictionIndicator && !offer.contracted.includes('bill') && (
                <Note>A cobrança não está disponível para sua empresa agora. Fale com sua agência.</Note>
              )}
              <CardRows title="Já contratados">
                {offer.contracted.map((product) => (
                  <SimpleLine key={product} prefixIconProps={{ name: 'check-circle' }} label={PRODUCTS[product].name} />
                ))}
              </CardRows>
            </>
          );
        }}
      </Loaded>
    </ScreenContainer>
  );
}
