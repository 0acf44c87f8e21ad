/*
 * Plays the bank's side of the fund and document requests. Documents are kept per bank as a title
 * and lines of text under a random file name, and the answers hand out links to them. The last
 * answer serves such a link and draws the PDF only then. Regulations of funds take two requests,
 * so that the polling of the app has something to wait for.
 */
import { writePercent } from '@/journeys/amounts/writePercent';
import { type Answer, answer, type Bank, dayText, drawTextPdf, HOSTS, openDues, refuse, writeMoney } from '@/sandbox';
import { saleDocument } from '../sale/sandbox';
import { FUNDS, findPlan, type HeldPlan, planIn } from '../shared/sandbox';
import { downloadPdfRequest, getFundRegulation, getListFunds, getPlanRegulation } from './operations';

const PATH = '/documentos/previdencia/';
const FOLDER = `https://${HOSTS.CENTRALIZADOR_SERVER}${PATH}`;

/**
 * The map is created on first use and then shared by the answers that add files and the one that
 * serves them.
 */
export const files = (bank: Bank) => bank.records('pension files', () => new Map<string, [title: string, lines: string[]]>());

/** Files can be loaded without login, so their names must be impossible to guess. */
function file(bank: Bank, title: string, lines: string[]): string {
  const name = `${crypto.randomUUID()}.pdf`;
  files(bank).set(name, [title, lines]);
  return name;
}

/**
 * Covers are listed only while the plan has open dues. Otherwise the proposal ends with the
 * monthly contribution.
 */
const proposalOf = ({ name, modality, participant, number, began, monthly, payments, covers = [] }: HeldPlan) => [
  `${name} (${modality})`,
  `Participante: ${participant}`,
  `Matrícula: ${number}`,
  `Início: ${dayText(began)}`,
  `Contribuição mensal: ${writeMoney(monthly)}`,
  ...(openDues(payments).length > 0 ? covers : []).map(
    ({ name: cover, benefit, premium }) => `${cover}: ${writeMoney(benefit)}, por mais ${writeMoney(premium)} por mês`,
  ),
];

export const answers: Answer[] = [
  answer(getListFunds, () => ({
    listaFundo: FUNDS.map(({ id, name, aim, risk, fee }) => ({
      id,
      textoNome: name,
      listaDescricao: [
        { textoDescricao: aim },
        { textoDescricao: ` Risco ${risk}, com taxa de administração de ${writePercent(fee)} ao ano.` },
      ],
    })),
  })),
  answer(getFundRegulation, ({ body, bank }) => {
    const fund = FUNDS.find(({ id }) => id === Number(body.id));
    if (!fund) throw refuse(404, 'Fundo não encontrado');
    const made = bank.records('pension regulations', () => new Map<number, string>());
    // The second request for the same fund finds the name stored by the first and gets the link.
    // Later ones get the same file again.
    if (made.has(fund.id)) return { data: { status: 'CONCLUIDO', url: FOLDER + made.get(fund.id) } };
    made.set(
      fund.id,
      file(bank, 'Regulamento', [fund.name, fund.aim, `Taxa de administração: ${writePercent(fund.fee)} ao ano`]),
    );
    // The file exists by now, but its link is held back until the next request.
    return { data: { status: 'PROCESSANDO' } };
  }),
  answer(downloadPdfRequest, (visit) => {
    const { numero } = visit.body;
    // A sale's document goes first. Only if there is none for this number is it taken as the
    // number of a plan, whose proposal is written instead.
    const [title, lines] = saleDocument(visit.customer, Number(numero)) ?? [
      'Proposta',
      proposalOf(findPlan(visit, String(numero))),
    ];
    return {
      quantidadeErro: 0,
      respostaProposta: { textoUniversalResourceLocator: FOLDER + file(visit.bank, title, lines) },
    };
  }),
  answer(getPlanRegulation, (visit) => {
    const name = file(visit.bank, 'Regulamento', [
      planIn(visit).name,
      'Aportes a qualquer momento.',
      'Resgates após 60 dias do início.',
    ]);
    return { listaLink: [name, FOLDER].map((textoUniversalResourceLocator) => ({ textoUniversalResourceLocator })) };
  }),
  {
    operation: { method: 'GET', path: `${PATH}{file}` },
    forAnyone: true,
    give({ body, bank }) {
      // The name in the path is the key in the map, and the stored title and lines become the
      // arguments of the drawing.
      const found = files(bank).get(body.file);
      if (!found) throw refuse(404, 'Documento não encontrado');
      return drawTextPdf(...found);
    },
  },
];
