/*
 * Shows the collected draft once more, together with the bank's terms, and sends the portability
 * request when the customer confirms. The draft supplies the details, the query for the terms and
 * the request body. After a signed request the flow ends on PortabilityResult, which receives the
 * answer as the intention.
 */
import { useAnswer } from '@/core/query';
import { writeMoney } from '@/core/text';
import { Accordion } from '@/design-system/components/line/Accordion';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import type { FlowProps } from '@/journeys/flow/flow';
import { sign } from '@/journeys/order/sign';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { hasAnswered } from '@/journeys/task/refused';
import { CreditPage } from '../../shared/CreditPage';
import { mainFigures } from '../../shared/figures';
import { joinLines } from '../../shared/joinLines';
import { foreignLoanOf, type Porting, textsQuery } from '../draft';
import { usePorting } from '../flow';
import { forcenerInformacoesComplementaresInclusaoIntencaoPortabili, getPortabilityStart, includeIntention } from '../operations';

/**
 * Pairs a list in the terms with its heading, in display order. The literal types let texts[list]
 * be checked against the answer, and a subject whose list is missing or empty gets no accordion.
 */
const SUBJECTS = [
  ['listaTextoPagamento', 'Sobre o pagamento'],
  ['listaTextoCancelamento', 'Sobre o cancelamento'],
  ['listaTextoParticularidade', 'Particularidades'],
] as const;

function request(draft: Porting, leave: () => void) {
  // The same textsQuery also loads the terms on the screen, so the customer reads those that
  // belong to the values sent. The phone loses everything but its digits: "(61) 91234-5678" is
  // sent as "61912345678".
  const body = {
    ...foreignLoanOf(draft),
    ...textsQuery(draft),
    identificadorSolicitacao: draft.id,
    telefone: draft.phone?.replace(/\D/g, ''),
  };
  return sign({
    title: `Pedir portabilidade de ${draft.bank?.nomeInstituicao} (contrato ${draft.contractNumber})`,
    leave,
    send: (password) => includeIntention(body, password),
    // Finds this request among the customer's intentions by the identifier that was sent in the
    // body. It gives undefined if the list is missing or has no match, so draft.id must stay the
    // same between sending and looking up.
    lookUp: async () => (await getPortabilityStart()).listaIntencao?.find((each) => each.identificadorSolicitacao === draft.id),
  });
}

export default function PortabilityConfirmation(props: FlowProps) {
  const { draft, finish, page } = usePorting(props);
  const query = useAnswer(forcenerInformacoesComplementaresInclusaoIntencaoPortabili, textsQuery(draft));
  // The texts only explain the request, so a bank that refuses to send them doesn't stop it.
  const canAsk = hasAnswered(query);

  async function confirm() {
    // Waits for the outcome of signing. Without a result nothing more happens here, and the draft
    // stays as it was.
    const done = await request(draft, () => props.navigation.navigate('PortabilityHome', {}));
    if (done) finish('PortabilityResult', { intention: done.answer });
  }

  return (
    <CreditPage
      {...page}
      title="Confira o pedido"
      footer={canAsk && <Button label="Pedir portabilidade" onPress={() => void confirm()} />}
    >
      <Details
        title="No outro banco"
        details={[
          ...fact('Banco', draft.bank?.nomeInstituicao),
          ...fact('Contrato', draft.contractNumber),
          ...fact('Convênio', draft.consignor?.nomeConvenio),
          ...fact('Matrícula ou benefício', draft.marginId),
          ...fact('Saldo devedor', writeMoney(draft.debt)),
        ]}
      />
      <Details
        title="Aqui"
        details={[
          ...(draft.contratationSummary ? mainFigures(draft.contratationSummary) : []),
          ...fact('Seu telefone', draft.phone),
        ]}
      />
      <Loaded query={query} what="os termos">
        {(texts) => (
          <>
            <CardRows>
              {SUBJECTS.filter(([list]) => texts[list]?.length).map(([list, title]) => (
                <Accordion key={list} title={title}>
                  <Paragraph>{joinLines(texts[list])}</Paragraph>
                </Accordion>
              ))}
            </CardRows>
            {texts.listaTextoAutorizacao?.length ? <Note>{joinLines(texts.listaTextoAutorizacao)}</Note> : null}
          </>
        )}
      </Loaded>
    </CreditPage>
  );
}
