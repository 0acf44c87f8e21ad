import { useEffect, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { KovBundleNavigation } from '@/core/bundles';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { hasAnswered } from '@/journeys/task/refused';
import { alertError, run } from '@/journeys/task/run';
import { Assistant } from '../assistant';
import { releaseFlow } from '../flow';
import { APPLICATION_TITLE, ReleasePage } from '../ReleasePage';
import { openForEditing } from '../start/route';
import { extrairMensagemConfirmacaoLiberacao, handlePendingSignatures } from './occurrences';
import { type FollowedRequest, useExpenses, useInsurance, useReleaseRequest } from './queries';
import { RequestSections } from './RequestSections';
import { tratarCenarioPagina } from './scenario';
import { signRelease } from './sign';

const SIGNED = { text: 'Você já assinou esta solicitação.', isSigned: true, occurrences: [] };

/** A request for the release of credit. The customer signs it here, and later follows its progress. */
export default function SummaryReleaseRequestScreen(props: FlowProps) {
  const { draft, goTo, show } = useFlow(releaseFlow, props);
  const { numeroSolicitacaoLiberacao: number = 0 } = draft;
  const query = useReleaseRequest(number);
  const expenses = useExpenses(number);
  const insurance = useInsurance(number);
  const isCostKnown = hasAnswered(expenses) && hasAnswered(insurance);
  const [agreement, setAgreement] = useState<{ to: string; isGiven: boolean }>();
  const [signed, setSigned] = useState<FollowedRequest>();

  const { data } = query;
  // Whatever has been signed stays signed until the bank tells something new about it.
  const pending = data && data === signed ? SIGNED : data?.pending;
  // A changed request has different costs, so the customer has to agree again. If only other signatures are missing, the customer
  // has already agreed.
  const version = data?.solicitacaoLiberacao.informacoesBasicas.codigoChaveControleTransacao ?? '';
  const agreesToCost = agreement?.to === version ? agreement.isGiven : pending !== undefined;
  const { requestApprovedTitle, occurrences } = extrairMensagemConfirmacaoLiberacao(data?.ocorrenciasRetornoUsuario ?? []);
  const isApproved = requestApprovedTitle !== undefined;
  const scenario = data && tratarCenarioPagina(data.solicitacaoLiberacao, data.acoesPermitidasEventos, isApproved);
  const canSign = !isApproved && !scenario?.isWithBank && !pending?.isSigned;

  // What has changed is told at the top, while the button for it is at the bottom.
  const scroller = useRef<ScrollView>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever the request's state changes
  useEffect(() => scroller.current?.scrollTo({ y: 0 }), [canSign, isApproved]);

  async function release(request: FollowedRequest) {
    const { solicitacaoLiberacao } = request;
    if (solicitacaoLiberacao.existeCet && !agreesToCost)
      return alertError('Para assinar, concorde antes com o custo efetivo total.');
    // The bank also refuses if the request has changed in the meantime, so load the current one.
    if (!(await signRelease(solicitacaoLiberacao, agreesToCost))) return;
    setSigned(request);
    await run(() => query.refetch());
  }

  /** Another person may have to sign, or may have signed in the meantime. */
  const refresh = () => run(() => query.refetch({ throwOnError: true }));

  async function navegarPaginaEdicaoSolicitacaoLiberacao({ solicitacaoLiberacao }: FollowedRequest) {
    const { seguroPrestamista } = insurance.data ?? {};
    if (seguroPrestamista?.existeSeguroSolicitacao && (seguroPrestamista.acoesPermitidas ?? []).length > 1)
      return goTo('InsuranceCreditScreen');
    const { operacaoCredito } = solicitacaoLiberacao.informacoesBasicas;
    const opening = await run(() => openForEditing(operacaoCredito.numeroUnicoOperacao));
    if (opening) goTo(opening.screen, opening.changes);
  }

  function footerOf(request: FollowedRequest) {
    if (isApproved) return <Button label="Concluir" onPress={() => KovBundleNavigation.closeBundleAndReloadWidget()} />;
    if (!canSign) return <Button label="Atualizar situação" onPress={() => void refresh()} />;
    if (!isCostKnown) return null;
    return (
      <>
        <Button label="Assinar e liberar" onPress={() => void release(request)} />
        <Button
          label="Alterar solicitação"
          kind="secondary"
          onPress={() => void navegarPaginaEdicaoSolicitacaoLiberacao(request)}
        />
      </>
    );
  }

  return (
    <ReleasePage
      heading={requestApprovedTitle ?? APPLICATION_TITLE}
      progress={scenario?.progress}
      footer={data && footerOf(data)}
      scrollRef={scroller}
    >
      <Loaded shape="amount" query={query}>
        {(request) =>
          scenario ? (
            <RequestSections
              data={request}
              state={scenario.state}
              occurrences={handlePendingSignatures(occurrences, pending)}
              agreement={
                canSign || pending
                  ? { isGiven: agreesToCost, onChange: canSign ? (isGiven) => setAgreement({ to: version, isGiven }) : undefined }
                  : undefined
              }
              onOpen={show}
              onChooseInsurance={() => goTo('InsuranceCreditScreen')}
            />
          ) : null
        }
      </Loaded>
      {scenario && <Assistant draft={draft} words={scenario.words} />}
    </ReleasePage>
  );
}
