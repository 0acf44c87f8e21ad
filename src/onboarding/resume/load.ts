/*
 * Turns the bank's answers into the cards of the resume screen. multipleFlow makes a card for each
 * of the customer's requests and uses the counts that the bank supplies. singleFlow finds the
 * chosen product of the current request, checks that it is still offered and counts the steps from
 * the job list. An unavailable product is a normal result without cards, while a missing product
 * or missing metadata throws.
 */
import { KovError } from '@/core/errors';
import { ProductState } from '@/core/records';
import { clientOf, type OpeningClient } from '../core/client';
import { ParameterConstants, TASK_STATE } from '../core/codes';
import { OnboardingJobManager } from '../core/OnboardingJobManager';
import type { TaskEntry } from '../core/operations';
import { listProducts, listProtocols } from './operations';

const TROUBLE = 'Infelizmente estamos com problemas. Tente novamente mais tarde.';
/** The `screenState` of products that are no longer offered. */
const UNAVAILABLE = 40;

export interface ProductCard {
  productName: string;
  iconName?: string;
  stepsDone: number;
  stepsTodo: number;
  /** Set if this is a different request from the current one. */
  client?: Partial<OpeningClient>;
}

/** If there are no cards, nothing can be continued. */
interface Resumable {
  cards: ProductCard[];
  unavailable?: string;
  /** Why the requests aren't known. */
  failure?: Error;
}

export async function multipleFlow({ mci }: OpeningClient): Promise<Resumable> {
  const requests = (await listProtocols({ codigoCliente: mci })).listaProtocolo;
  // Only a missing list counts as a failure. An empty list passes through and gives no cards and
  // no failure.
  if (!requests) return { cards: [], failure: new KovError('Falha de comunicação com o servidor, tente novamente mais tarde!') };
  const cards = requests.map((request) => {
    // All requests are from the same person, whose data we already have.
    const { protocol, imageProtocol, productCode, productTitle } = clientOf(request);
    // The client part holds just the fields that differ between requests, so updating the current
    // client with it leaves the personal data alone.
    return {
      productName: productTitle ?? '',
      iconName: request.iconeProdutoOferta,
      stepsDone: request.quantidadeTarefaConcluida,
      stepsTodo: request.quantidadeTarefaPendente,
      client: { protocol, imageProtocol, productCode, productTitle },
    };
  });
  return { cards };
}

export async function singleFlow({ protocol }: OpeningClient, jobCode: number, jobList: TaskEntry[] = []): Promise<Resumable> {
  const asked = { numeroProtocoloSolicitacaoConta: protocol, codigoTipoSolicitacaoContaKov: ParameterConstants.ONBOARDING_CODE };
  const chosen: number[] = [ProductState.SELECTED, ProductState.WAS_SELECTED];
  const { listaProduto = [] } = await listProducts(asked);
  // Takes the first product that is or was selected. The others in the list are ignored.
  const product = listaProduto.find((each) => chosen.includes(each.indicadorDisponibilidade));
  if (!product) throw new KovError(TROUBLE);
  const { nomeProdutoOferta: productName, iconeProdutoOferta: iconName } = product;

  // Metadata is requested only for a product that is still selected. One that was merely selected
  // earlier is reported as unavailable below, whatever its fields would say.
  const isSelected = product.indicadorDisponibilidade === ProductState.SELECTED;
  // A task without fields can be continued too.
  const fields = isSelected ? await OnboardingJobManager.listMetadata(jobCode) : [];
  if (!fields) throw new KovError(TROUBLE);
  // Only the first field is examined. With an empty list, the optional access gives undefined,
  // which isn't UNAVAILABLE, so the request can go on.
  if (!isSelected || fields[0]?.codigoCampo === UNAVAILABLE) return { cards: [], unavailable: productName };

  // The current task and cancelled ones don't count as steps. Of five jobs, with one current, one
  // cancelled, two done and one open, three remain: stepsDone is 2 and stepsTodo is 1.
  const steps = jobList.filter((job) => job.codigoTarefa !== jobCode && job.codigoEstadoTarefa !== TASK_STATE.CANCELLED);
  const stepsDone = steps.filter((job) => job.codigoEstadoTarefa === TASK_STATE.DONE).length;
  return { cards: [{ productName, iconName, stepsDone, stepsTodo: steps.length - stepsDone }] };
}
