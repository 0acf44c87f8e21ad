/*
 * Plays the bank's side of vehicle inspections for the sandbox. Each financed vehicle loan gets
 * one inspection, which the answers look up by number and change in place. Photos arrive one by
 * one, then concluding the service starts an analysis that ends after a delay on the bank's clock.
 * The first analysis returns the inspection with one refused photo, the next one approves it, and
 * the customer gets a message each time.
 */
import { BUNDLES } from '@/core/bundles/names';
import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { inReais } from '@/core/text';
import {
  ANY,
  answer,
  type Bank,
  CATEGORIES,
  type Customer,
  type FeatureSandbox,
  isRunning,
  type Loan,
  type MenuEntry,
  notify,
  reais,
  refuse,
} from '@/sandbox';
import { lineCodeOf } from '../vehicles/figures';
import {
  InspectionStateCodes as Codes,
  concludeTechnicalService,
  getProtocolDetail,
  listPhotos,
  listStateGroups,
  type Operation,
  type Photo,
  sendPhoto,
} from './operations';

const {
  CODIGO_TIPO_ESTADO_OPERACAO_FOTOS_RECUSADAS: RETURNED,
  CODIGO_TIPO_ESTADO_OPERACAO_AGUARDANDO_ENVIO: WAITING,
  CODIGO_TIPO_ESTADO_OPERACAO_ENVIO_INICIADO: BEGUN,
  CODIGO_TIPO_ESTADO_OPERACAO_AGUARDANDO_ANALISE: IN_ANALYSIS,
  CODIGO_TIPO_ESTADO_OPERACAO_FOTOS_APROVADAS: APPROVED,
} = Codes;

/**
 * The answer lists the groups in this order, and includes those without an operation.
 */
const GROUPS = [
  [RETURNED, 'Fotos recusadas'],
  [WAITING, 'Aguardando envio'],
  [BEGUN, 'Envio iniciado'],
  [IN_ANALYSIS, 'Aguardando análise'],
  [APPROVED, 'Fotos aprovadas'],
] as const;
const PHOTO_TYPES = ['Frente', 'Traseira', 'Chassi'];
const ANALYSIS_SECONDS = 20;

/**
 * A purchase with several items gives one vehicle per item. Otherwise there is a single vehicle,
 * named after the purchase or, failing that, with a general name.
 */
function newInspection({ contract, amount, date, purchase }: Loan) {
  const vehicles = purchase?.items ?? [purchase?.name ?? 'Veículo financiado'];
  // Every vehicle has its own range of ten form numbers: 10, 11 and 12 for the first, 20, 21 and
  // 22 for the second. They must stay unique within the inspection because sendPhoto finds a photo
  // by this number alone, so ten types per vehicle is the limit.
  const photosOf = (vehicle: number) =>
    PHOTO_TYPES.map(
      (nomeTipoImagem, type): Photo => ({
        numeroResultadoExecucaoFormulario: 10 * (vehicle + 1) + type,
        codigoTipoImagem: type + 1,
        nomeTipoImagem,
        codigoTipoEstadoImagem: Codes.CODIGO_TIPO_ESTADO_IMAGEM_PRIMEIRO_ENVIO,
      }),
    );
  // The place at the end tells apart the vehicles of one contract. Contract 123 gives
  // 9KV1A00ZZ12300 and 9KV1A00ZZ12301.
  const items = vehicles.map((name, place) => ({ name, chassi: `9KV1A00ZZ${contract}0${place}`, photos: photosOf(place) }));
  // The contract number doubles as the number of the inspection. The cast widens the state's type
  // so that it can take the other codes later.
  return { number: Number(contract), amount: reais(amount), date, items, state: WAITING as number, run: 1 };
}
type Inspection = ReturnType<typeof newInspection>;

const LINES: number[] = [true, false].map((isNewVehicle) => lineCodeOf({ isNewVehicle }));

/** The bank wants to see every vehicle that it has financed, until the loan has ended. */
function inspectionsOf({ loans, records }: Customer): Inspection[] {
  // The loan object itself is the key, so a loan keeps the same inspection from call to call,
  // along with the changes that the answers make to it.
  const begun = records('inspections', () => new Map<Loan, Inspection>());
  const financed = loans.filter(({ line }) => LINES.includes(line.code));
  for (const loan of financed) if (!begun.has(loan)) begun.set(loan, newInspection(loan));
  // An approved inspection stays visible after its loan has ended. One in another state disappears
  // with the loan, and find then refuses its number.
  return [...begun].flatMap(([loan, inspection]) => (isRunning(loan) || inspection.state === APPROVED ? [inspection] : []));
}

function find(customer: Customer, number: number) {
  const inspection = inspectionsOf(customer).find((each) => each.number === number);
  if (!inspection) throw refuse(404, 'Vistoria não encontrada');
  return inspection;
}

/**
 * Keeps the order of the vehicles, so the first element is the front view of the first vehicle.
 * decide relies on that.
 */
const photosOf = ({ items }: Inspection) => items.flatMap(({ photos }) => photos);
/**
 * A refused photo still has its old picture, so checking base64 alone would miss it.
 */
const isOwed = ({ base64, codigoTipoEstadoImagem }: Photo) =>
  !base64 || codigoTipoEstadoImagem === Codes.CODIGO_TIPO_ESTADO_IMAGEM_RECUSADA;
/**
 * Photos are accepted while the inspection is waiting, begun or returned, but not during the
 * analysis or after approval.
 */
const takesPhotos = ({ state }: Inspection) => state !== IN_ANALYSIS && state !== APPROVED;

/**
 * Built anew from the inspection for each answer, so the counts follow the photos. A new vehicle
 * owes 3 photos; after the first analysis the first vehicle owes 1. Concluding is possible only
 * when no vehicle owes any and the state still takes photos.
 */
const operationOf = (inspection: Inspection): Operation => ({
  numeroOperacao: String(inspection.number),
  valorOperacao: inReais(inspection.amount),
  dataMaxima: DateUtil.format(shift(inspection.date, 30, 'd')),
  itensFinanciados: inspection.items.map(({ name, chassi, photos }) => ({
    nomeItemFinanciado: name,
    chassi,
    quantidadeFotos: photos.filter(isOwed).length,
  })),
  podeEnviarVistoria: takesPhotos(inspection) && !photosOf(inspection).some(isOwed),
  numeroServicoTecnico: inspection.number,
  numeroSequencialRealizacaoServico: inspection.run,
  codigoTipoEstadoServicoTecnico: inspection.state,
  protocoloGpa: inspection.number,
});

/** Opens the list of inspections from a message by the bank. */
const OPERATION = 'vistoriaVeiculos';
export const operations: FeatureSandbox['operations'] = [
  { opr: OPERATION, rn: true, target: 'InspectionOperationsScreen', targetBundle: BUNDLES.GARANTIA, loginRequired: true },
];

/**
 * Reads the state that decide has just set, so it must run after it. Any state but approved gives
 * the message about a refused photo.
 */
function tell(bank: Bank, customer: Customer, { items, state }: Inspection) {
  const names = items.map(({ name }) => name).join(' e ');
  notify(bank, customer, {
    ...CATEGORIES.notice,
    ...(state === APPROVED
      ? { titulo: 'Vistoria aprovada', mensagem: `As fotos de ${names} foram aprovadas.` }
      : { titulo: 'Envie uma foto de novo', mensagem: `Uma foto da vistoria de ${names} foi recusada. Veja o motivo.` }),
    opens: { opr: OPERATION },
  });
}

/** The first inspection is returned because of its first photo, so that this state can be seen too. */
function decide(inspection: Inspection) {
  const photos = photosOf(inspection);
  // Everything is approved first, and the refusal below then overwrites the first photo.
  for (const photo of photos) photo.codigoTipoEstadoImagem = Codes.CODIGO_TIPO_ESTADO_IMAGEM_APROVADA;
  // Run 1 ends as returned and raises the counter to 2, so the next analysis takes the approved
  // branch.
  inspection.state = inspection.run > 1 ? APPROVED : RETURNED;
  if (inspection.state === APPROVED) return;
  inspection.run += 1;
  // The picture stays in place. Only the refused state makes this photo owed again.
  Object.assign(photos[0], {
    codigoTipoEstadoImagem: Codes.CODIGO_TIPO_ESTADO_IMAGEM_RECUSADA,
    textoTipoJustificativa: 'Foto sem nitidez',
    justificativaEstadoImagem: 'Não foi possível ler a placa. Fotografe de mais perto.',
  });
}

const ofService = { fields: { numeroServicoTecnico: ANY, numeroSequencialRealizacaoServico: ANY } };

export const answers = [
  answer(listStateGroups, ({ customer }) => ({
    estados: GROUPS.map(([codigoTipoEstado, textoTipoEstado]) => ({
      codigoTipoEstado,
      textoTipoEstado,
      operacoes: inspectionsOf(customer)
        .filter(({ state }) => state === codigoTipoEstado)
        .map(operationOf),
    })),
  })),
  answer(
    listPhotos,
    ({ customer, body }) => ({
      imagens: find(customer, body.numeroServicoTecnico).items.find(({ chassi }) => chassi === body.chassi)?.photos,
    }),
    ofService,
  ),
  answer(
    sendPhoto,
    ({ customer, body }) => {
      const inspection = find(customer, body.numeroServicoTecnico);
      const photo = photosOf(inspection).find(
        (each) => each.numeroResultadoExecucaoFormulario === body.numeroResultadoExecucaoFormulario,
      );
      // An unknown form number and an inspection that takes no photos at the moment get the same
      // refusal.
      if (!photo || !takesPhotos(inspection)) throw refuse(422, 'Esta vistoria não espera esta foto');
      // Delivered is no longer refused, and there is now a picture, so isOwed stops counting this
      // photo.
      Object.assign(photo, { base64: body.base64, codigoTipoEstadoImagem: Codes.CODIGO_TIPO_ESTADO_IMAGEM_ENTREGUE });
      // The state changes only if the app asks for it. A returned inspection therefore stays
      // returned while its new photo comes in, until it is concluded.
      if (body.alterarEstadoServicoTecnico) inspection.state = BEGUN;
    },
    { fields: { ...ofService.fields, base64: ANY } },
  ),
  answer(
    concludeTechnicalService,
    ({ bank, customer, body }) => {
      const inspection = find(customer, body.numeroServicoTecnico);
      // Applies the same condition that the app receives as podeEnviarVistoria, so an inspection
      // with an owed photo can't be concluded, nor can one already in analysis.
      if (!operationOf(inspection).podeEnviarVistoria) throw refuse(422, 'Esta vistoria não pode ser concluída agora');
      // Set before the analysis is scheduled, so no photo can be changed and no second analysis
      // started during the 20 seconds.
      inspection.state = IN_ANALYSIS;
      bank.clock.at(new Date(bank.clock.now().getTime() + ANALYSIS_SECONDS * 1000), () => {
        decide(inspection);
        tell(bank, customer, inspection);
      });
      // The app gets this answer at once. The outcome reaches the customer later, through the
      // message and the next time the groups are loaded.
      return { codigoTipoEstado: IN_ANALYSIS };
    },
    ofService,
  ),
  answer(getProtocolDetail, ({ asker, customer, body }) => {
    // operationOf uses the inspection's number for the protocol too, so find works with it. The
    // loan's date serves as the date of signature, which makes the customer appear as having
    // signed.
    const dataAssinatura = DateUtil.format(find(customer, body.protocoloGpa).date);
    return { intervenientesPf: [{ nome: asker.name, papel: 'Cliente', dataAssinatura }] };
  }),
];

export const menu: MenuEntry[] = [
  { group: 'Empréstimos', place: 45, text: 'Vistoria de veículos', screen: 'InspectionOperationsScreen', kinds: ['PF'] },
];
