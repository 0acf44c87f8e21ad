/*
 * Shows the contract terms and lets the user sign them with a password. The footer button opens
 * the signing order, whose answer carries `waiting`, and that value decides what the result screen
 * says. `send` and `lookUp` both produce this answer, the first after signing and the second from
 * the contract's state at the bank alone. A user who has no access to the terms gets a message and
 * no button.
 */
import { useEffect } from 'react';
import { optional, useAnswer } from '@/core/query';
import { Card } from '@/design-system/components/card/Card';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { sign } from '@/journeys/order/sign';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { ANOTHER_HAS_TO_SIGN, BIC_SCREEN_TYPE, CONTRACTED_CODE } from '../constants';
import { contractFlow, contractIn, gravarBic } from '../journey';
import {
  type ContractNumbers,
  checkContractWithPendingSignature,
  downloadAgreementTerms,
  downloadUniqueContract,
  getAgreementsStatus,
  signContract,
} from '../operations';
import { namesOf, PRODUCTS } from '../products';
import { loadTerms, showPdf, whyWithoutTerms } from './terms';

export default function ContractTermsSignature(props: FlowProps) {
  const { draft, finish } = useFlow(contractFlow, props);
  const { version, contract, products, covenantContractingProposalNumber } = draft;
  const query = useAnswer(loadTerms, contract);
  // The screen is recorded again only if the draft hands over another products array.
  useEffect(() => gravarBic(BIC_SCREEN_TYPE.READ_TERMS, products), [products]);

  async function signIt(numbers: ContractNumbers) {
    const done = await sign({
      title: 'Assinar contrato',
      text: namesOf(products),
      length: 8,
      repeatable: true,
      async send(password) {
        await signContract({ numeroPropostaContratacaoConvenio: covenantContractingProposalNumber, ...numbers }, password);
        // The signature counts, even if this request fails.
        const pending = await optional(checkContractWithPendingSignature[version]());
        // Null stands for an unknown outcome, because the check failed or brought no number. It
        // must not become 0, which means that nobody is waited for.
        return { waiting: pending?.numeroPropostaFlexibilizacaoServico ?? null };
      },
      async lookUp() {
        // A contract that is still pending is no proof of a signature by this user, so access to
        // its terms has to decide.
        const pending = contractIn(await checkContractWithPendingSignature[version]());
        if (pending) {
          // Somebody else still has to sign. Whoever has done so can't open the terms any more.
          const { userWithoutAccess: isSigned } = await loadTerms(pending);
          // If the terms can still be opened, this is undefined, so the signature doesn't count as
          // given.
          return isSigned && { waiting: pending.numeroPropostaFlexibilizacaoServico };
        }
        // With no pending contract left, signing counts as complete only if each product is in the
        // contracted state. Otherwise the result stays undefined.
        const states = await getAgreementsStatus();
        return products.every((product) => states[PRODUCTS[product].state] === CONTRACTED_CODE) ? { waiting: 0 } : undefined;
      },
    });
    // Without a completed order nothing is recorded and the user stays on the terms.
    if (!done) return;
    gravarBic(BIC_SCREEN_TYPE.SIGNED, products);
    const { waiting } = done.answer;
    // A proposal number such as 123 gives true, 0 gives false and null gives undefined, the three
    // cases that ContractResult tells apart.
    finish('ContractResult', { awaitsSignature: waiting === null ? undefined : waiting !== 0 });
  }

  // Loaded data implies that there was a text to read, as `loadTerms` throws on an empty one. The
  // check of `contract` also narrows its type for `signIt`.
  const maySign = contract && query.data && !query.data.userWithoutAccess;
  const pdf = (label: string, download: Parameters<typeof showPdf>[0]) => (
    <NavigationLine prefixIconProps={{ name: 'arq-pdf' }} label={label} onPress={() => showPdf(download, props.navigation)} />
  );
  return (
    <ScreenContainer
      header="Termos do contrato"
      footer={maySign && <Button label="Assinar contrato" onPress={() => signIt(contract)} />}
    >
      <Loaded query={query} why={whyWithoutTerms}>
        {(terms) =>
          terms.userWithoutAccess ? (
            <Message iconName="ui-lock" title="Você não pode assinar este contrato" text={ANOTHER_HAS_TO_SIGN} />
          ) : (
            <>
              <Title>Leia antes de assinar</Title>
              <Card>
                <Paragraph>{terms.agreementTerm}</Paragraph>
              </Card>
              <CardRows title="Documentos">
                {contract && pdf('Termo de adesão', () => downloadAgreementTerms(contract))}
                {pdf('Contrato único de serviços', () => downloadUniqueContract())}
              </CardRows>
            </>
          )
        }
      </Loaded>
    </ScreenContainer>
  );
}
