/*
 * Turns the funding draft into a proposal at the bank and works out where the customer goes on.
 * Saving must come first, since the zoning and the planting calendar are looked up by the
 * proposal's number. The result of saving includes a text of the data sent, which the caller keeps
 * in the draft and which shows at the next try whether anything has changed.
 */
import { customerText, LoginEnded } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { ask } from '@/journeys/asking/ask';
import { newIn } from '@/journeys/order/newIn';
import { order } from '@/journeys/order/order';
import { wayOut } from '@/journeys/task/wayOut';
import { ProposalState } from '../codes';
import { listProposals, requestConsultProposal } from '../operations';
import { requestPlantingCalendar } from '../planting/operations';
import type { ProposalDraft } from '../proposal/flow';
import { writeQuantity } from '../quantities';
import type { ProposalKey } from '../records';
import type { FundingDraft } from './flow';
import { requestConsultBankableVenture, requestSaveProposal } from './operations';

/** What the customer has chosen. With another yield, it may be another way to grow or raise the same. */
const chosenIn = ({ options, productivity }: FundingDraft) =>
  options.find((each) => each.quantidadeProdutividadeAgropecuario === productivity) ?? options[0];

/**
 * The chosen item's two codes go together, as another yield can belong to another
 * `codigoSequencialEmpreendimento` of the same item.
 */
function proposalOf(draft: FundingDraft) {
  const item = chosenIn(draft);
  const { branch, branch_digit, number, number_digit } = KovUser.numbers;
  return {
    codigoCliente: KovUser.mci,
    codigoAgencia: branch,
    digitoConta: number_digit,
    numeroConta: number,
    digitoAgencia: branch_digit,
    codigoItem: item.codigoItem,
    codigoSequencialEmpreendimento: item.codigoSequencialEmpreendimento,
    quantidadeAreaUnidade: draft.size,
    quantidadeProdutividadeAgropecuario: draft.productivity,
  };
}

const ANOTHER = {
  title: 'Criar uma nova proposta?',
  text: 'Para mudar isso, é preciso uma nova proposta. A que você começou continua na sua lista.',
  yes: 'Criar nova proposta',
  no: 'Agora não',
};

/** Saves the proposal, and returns it with its number. Undefined if the customer doesn't want another one, or has been told why not. */
export async function saveFunding(draft: FundingDraft, navigation: Navigation): Promise<FundingDraft['saved']> {
  const proposal = proposalOf(draft);
  // The whole request as text serves as its fingerprint. The keys are in a fixed order, so equal
  // data gives equal text, while a size changed from 10 to 12 gives another.
  const of = JSON.stringify(proposal);
  // Nothing has changed since the last save, for example after going back and forth, so no request
  // is sent.
  if (draft.saved?.of === of) return draft.saved;
  // Changed data needs a new proposal, and the customer has to agree first. Without an earlier
  // save there is nothing to ask.
  if (draft.saved && !(await ask(ANOTHER))) return undefined;
  const { textoDescricaoItem, nomeUnidadeMedida } = chosenIn(draft);
  const size = `${writeQuantity(draft.size, draft.isPecuario)} ${nomeUnidadeMedida}`;
  // The function given to `newIn` recognises this proposal among the listed ones by item name,
  // state and size. The list's own fields are compared first, so details are requested only for
  // proposals that match those.
  const done = await order<ProposalKey, { before?: unknown[] }>({
    title: `Pedir custeio de ${textoDescricaoItem.toLowerCase()}, ${size}`,
    leave: () => navigation.push('ProposalListScene', { mustStay: true }),
    send: () => requestSaveProposal(proposal),
    ...newIn(
      listProposals,
      ({ numeroProposta }) => numeroProposta,
      async ({ numeroProposta, ...listed }) =>
        listed.textoDescricaoItem === textoDescricaoItem &&
        listed.codigoEstadoProposta === ProposalState.FILLING_IN &&
        (await requestConsultProposal({ numeroProposta, numeroVersaoProposta: 1 })).quantidadeAreaUnidade === draft.size,
    ),
  });
  // The fingerprint belongs to the data just sent, so number and text always describe the same
  // proposal.
  return done && { numeroProposta: done.answer.numeroProposta, of };
}

/**
 * Whether the soil matters depends on the zoning. If it can't be loaded and the customer doesn't want to try again, a default is
 * used.
 */
async function readZoning(numeroProposta: number): Promise<Pick<ProposalDraft, 'proposal' | 'asksSoil'>> {
  try {
    const proposal = await requestConsultProposal({ numeroProposta, numeroVersaoProposta: 1 });
    const venture = {
      codigoItemFinanciavel: proposal.codigoItem,
      codigoSequencialEmpreendimento: proposal.codigoSequencialEmpreendimento,
    };
    const { dados } = await requestConsultBankableVenture(venture);
    // An indicator of 1 asks for the soil, and 0 goes straight to the planting calendar.
    return { proposal, asksSoil: dados.indicadorEmpreendimentoZonaAgricola > 0 };
  } catch (error) {
    // These errors are passed on to the caller, as the question below fits neither of them.
    if (error instanceof LoginEnded || wayOut(error as Error)) throw error;
    const triesAgain = await ask({
      title: 'Não conseguimos consultar o zoneamento agrícola',
      text: customerText(error as Error),
      yes: 'Tentar de novo',
      no: 'Continuar sem ele',
      isNotDismissable: true,
    });
    // Trying again starts over with both requests. Going on without zoning leaves `proposal` out
    // and skips the soil.
    return triesAgain ? readZoning(numeroProposta) : { asksSoil: false };
  }
}

/** The first step of the saved proposal: soil, or planting calendar. */
export async function startOf(numeroProposta: number, draft: FundingDraft): Promise<ProposalDraft> {
  const zoning = await readZoning(numeroProposta);
  // Requested only when the calendar is the first step. A failure isn't caught here and reaches
  // the caller.
  const calendar = zoning.asksSoil ? undefined : await requestPlantingCalendar({ numeroProposta });
  return { numeroProposta, isPecuario: draft.isPecuario, backToHome: false, ...zoning, calendar };
}
