/*
 * Shows one personal items contract with its details and offers to cancel it. loadContract finds
 * the contract in the customer's list and then asks for the details, which may be missing without
 * stopping the page. The loaded data feeds both the body and the footer, so the cancel button
 * appears only once there is a contract. Cancelling asks for confirmation and then opens
 * CancellationScreen; nothing is cancelled here.
 */
import { KovError } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { optional, useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { KovUser } from '@/core/user';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ask } from '@/journeys/asking/ask';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { consultarDetalhamento, listContracts } from './operations';
import { explainedCover } from './plan';
import { type ItemsContract, PRODUCT } from './records';

/**
 * The two requests run one after the other, because the details are asked for with the contract
 * number, version and person code that only the list provides.
 */
async function loadContract(proposalId: number) {
  const contracts = await listContracts({ ...PRODUCT, codigoCliente: KovUser.mci });
  // The id from the route is the contract number. Number() lets it match even if it arrives as
  // text: '123' becomes 123 before the strict comparison.
  const contract = contracts.find(({ numeroContrato }) => numeroContrato === Number(proposalId));
  // Without a contract there is nothing to show or cancel, so the whole query fails here, unlike
  // after a failed request for the details.
  if (!contract) throw new KovError('Não encontramos este seguro.', { nothingDone: true });
  // The insurance can be cancelled even if its details can't be loaded.
  const detail = await optional(
    consultarDetalhamento({
      ...PRODUCT,
      numeroContratacaoSeguro: contract.numeroContrato,
      numeroVersaoEndosso: Number.parseInt(contract.listaNumeroVersaoEndosso, 10),
      codigoPessoaContrato: contract.codigoPessoa,
    }),
  );
  return { contract, detail };
}

export default function PersonalItemsDetailScreen({ navigation, route }: ScreenProps<{ proposalId: number }>) {
  const { proposalId } = route.params;
  const query = useAnswer(loadContract, proposalId);

  // The contract comes in as an argument from the loaded data, so there is no undefined case to
  // handle here.
  async function cancel(contract: ItemsContract) {
    const isSure = await ask({
      icon: 'ui-warning',
      title: 'Quer cancelar o seguro?',
      text: 'Seus pertences ficam sem proteção.',
      yes: 'Continuar com o cancelamento',
      no: 'Manter seguro',
      critical: true,
    });
    if (!isSure) return;
    navigation.navigate('CancellationScreen', {
      proposalId,
      dadosContratacao: contract,
      numeroContrato: contract.numeroContrato,
      codigoPessoa: KovUser.personMci,
      codigoCanalVendaEndosso: contract.listaNumeroVersaoEndosso,
      solicitador: '1',
    });
  }

  // While data is undefined the footer has no button. If only detail is missing, the contract
  // number and the button stay, and a notice takes the place of the covers.
  const { data } = query;
  return (
    <ScreenContainer
      header="Itens pessoais"
      footer={data && <Button label="Cancelar seguro" kind="secondary" onPress={() => cancel(data.contract)} />}
    >
      <Loaded query={query}>
        {({ contract, detail }) => (
          <>
            <Details
              details={[
                { label: 'Contrato', value: String(contract.numeroContrato) },
                ...fact('Situação', detail?.textoSituacao),
                ...fact('Vigência', detail && `${detail.dataInicioVigencia} a ${detail.dataFimVigencia}`),
                ...fact('Valor mensal', detail && inReais(detail.valorParcelaMensal)),
              ]}
            />
            {detail ? (
              <Details
                title="Coberturas"
                details={detail.listaCobertura
                  .map(explainedCover)
                  .map(({ title, amount }) => ({ label: title, value: amount ? inReais(amount) : '' }))}
              />
            ) : (
              <NotLoaded what="os detalhes deste seguro" />
            )}
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
