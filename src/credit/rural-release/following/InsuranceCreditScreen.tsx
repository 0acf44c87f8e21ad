/*
 * Lets the customer switch the loan's insurance options, or go on to change the recipients
 * instead. Switches work on a local copy of the bank's list of actions, and nothing is sent until
 * the customer saves. Saving sends the selected actions, has the bank check the request again and
 * then opens the summary. The request supplies the numbers needed for both buttons, so the footer
 * waits for it, while the switches depend on the separate insurance query.
 */
import { useState } from 'react';
import { Switch } from '@/design-system/components/choice/Switch';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { releaseFlow } from '../flow';
import { consultarEtapaExibicaoSolicitacaoLiberacaoCredito, repactuarSeguroSolicitacaoLiberacao } from '../operations';
import { mayLoseChanges, ReleasePage } from '../ReleasePage';
import type { AllowedInsuranceAction, ReleaseRequest } from '../records';
import { openForEditing } from '../start/route';
import { alterarAcaoSelecionada, definirAcoesSeguroPermitidas } from './insurance';
import { OfferedInsurance } from './OfferedInsurance';
import { useInsurance, useReleaseRequest } from './queries';

/** The customer decides about the loan's insurance before changing the rest of the request. */
export default function InsuranceCreditScreen(props: FlowProps) {
  const { draft, goTo } = useFlow(releaseFlow, props);
  const { numeroSolicitacaoLiberacao: number = 0 } = draft;
  const { data } = useReleaseRequest(number);
  const insurance = useInsurance(number);
  // Undefined until the first switch is touched, which is what tells the screen that something
  // changed. Setting a switch back to where it was still counts as a change.
  const [chosen, setChosen] = useState<AllowedInsuranceAction[]>();

  // Both calls share one `run`, in this order, since the check has to see the new insurance. The
  // summary opens only if both succeed.
  async function salvarAlteracaoSeguroSolicitacaoLiberacao(request: ReleaseRequest, actions: AllowedInsuranceAction[]) {
    const { numeroSolicitacaoLiberacao } = request.informacoesBasicas;
    const isSaved = await run(async () => {
      // Only selected actions are sent, and only their codes: with action 1 selected and action 2
      // not, the list is `[{ codigoTipoAcao: 1 }]`. With none selected it is empty.
      await repactuarSeguroSolicitacaoLiberacao({
        numeroSolicitacaoLiberacao,
        origemAcaoSistema: false,
        acoesSelecionadas: actions
          .filter(({ acaoSelecionada }) => acaoSelecionada)
          .map(({ codigoTipoAcao }) => ({ codigoTipoAcao })),
      });
      await consultarExistenciaRegraNaoAtendidaSolicitacaoLiberacaoCredito(request);
      // Gives `run` a truthy result, so that success can be told from failure below.
      return true;
    });
    if (isSaved) goTo('SummaryReleaseRequestScreen');
  }

  // Opens the loan for editing by its operation number, leaving the insurance as the bank has it.
  // Switches that were touched but not saved are given up, so the customer is asked first.
  async function changeDestinations({ informacoesBasicas }: ReleaseRequest) {
    if (chosen && !(await mayLoseChanges())) return;
    const opening = await run(() => openForEditing(informacoesBasicas.operacaoCredito.numeroUnicoOperacao));
    // `openForEditing` supplies both the screen and the draft changes it needs, and they must be
    // passed on together.
    if (opening) goTo(opening.screen, opening.changes);
  }

  return (
    <ReleasePage
      hasChanges={chosen !== undefined}
      title="O que você quer mudar?"
      footer={
        data && (
          <>
            <Button
              label="Salvar seguro"
              disabled={!chosen}
              onPress={() => void (chosen && salvarAlteracaoSeguroSolicitacaoLiberacao(data.solicitacaoLiberacao, chosen))}
            />
            <Button
              label="Alterar destinos do crédito"
              kind="secondary"
              onPress={() => void changeDestinations(data.solicitacaoLiberacao)}
            />
          </>
        )
      }
    >
      <Loaded query={insurance}>
        {({ seguroPrestamista }) => {
          // The customer's copy goes before the bank's list. As each switch changes this combined
          // list, a second choice keeps the first one.
          const acoesPermitidas = chosen ?? seguroPrestamista?.acoesPermitidas ?? [];
          // Either action can be missing from what the bank allows, and its switch is then left
          // out.
          const { acaoCancelarSeguro, acaoAdesaoRepactuacaoAutomatica } = definirAcoesSeguroPermitidas({ acoesPermitidas });
          const choose = ({ codigoTipoAcao }: AllowedInsuranceAction, isOn: boolean) =>
            setChosen(alterarAcaoSelecionada(acoesPermitidas, codigoTipoAcao, isOn));
          // The first switch is reversed, because the bank's action is to cancel: insurance
          // included means `acaoSelecionada` is false. Turning the switch off calls `choose` with
          // true, which selects the cancellation. The second switch shows its action directly.
          return (
            <>
              <OfferedInsurance insurance={seguroPrestamista} />
              <CardRows title="Suas escolhas">
                {acaoCancelarSeguro && (
                  <Switch
                    label="Incluir o seguro"
                    description="Sem ele, a dívida fica sem cobertura."
                    value={!acaoCancelarSeguro.acaoSelecionada}
                    onValueChange={(isIncluded) => choose(acaoCancelarSeguro, !isIncluded)}
                  />
                )}
                {acaoAdesaoRepactuacaoAutomatica && (
                  <Switch
                    label="Ajustar automaticamente"
                    description="A cobertura acompanha cada nova liberação deste contrato."
                    value={acaoAdesaoRepactuacaoAutomatica.acaoSelecionada}
                    onValueChange={(isOn) => choose(acaoAdesaoRepactuacaoAutomatica, isOn)}
                  />
                )}
              </CardRows>
            </>
          );
        }}
      </Loaded>
    </ReleasePage>
  );
}

/** The bank checks the whole request again if the insurance has changed. */
const consultarExistenciaRegraNaoAtendidaSolicitacaoLiberacaoCredito = ({ informacoesBasicas }: ReleaseRequest) =>
  consultarEtapaExibicaoSolicitacaoLiberacaoCredito({
    numeroUnicoOperacao: informacoesBasicas.operacaoCredito.numeroUnicoOperacao,
    numeroSolicitacaoLiberacao: informacoesBasicas.numeroSolicitacaoLiberacao,
    codigoChaveControleTransacao: informacoesBasicas.codigoChaveControleTransacao,
    valorLiberacaoSolicitada: informacoesBasicas.valorSolicitacaoLiberacao,
  });
