/*
 * Translates the exchange system's descriptions of screens into the form that the app renders, and
 * answers questions about the result. The mapper fills the gaps of the wire format once, so
 * `findAll` and the parameter helpers can rely on lists being there at every depth.
 */
import { isNo } from '@/core/text';
import type { Item } from '@/templates';
import { KovColors } from '@/ui-kit/theme';
import type { WireComponent, WireScreen } from './operations';

/** A component, in the format that `GdcMontaTela` renders. */
export interface Descriptor extends Item {
  type: string;
  /** Unique within the screen. */
  id: string;
  rotulo: string;
  parametros: { nome: string; valor: string }[];
  filhos: Descriptor[];
}

export interface Tela {
  title?: string;
  listaComponentes: Descriptor[];
}

/**
 * The defaults replace absent fields only, not null. Children go through the same function, so the
 * whole tree gets its lists.
 */
const readComponent = ({ tipoComponente, identificador, rotulo, parametros = [], filhos = [] }: WireComponent): Descriptor => ({
  type: tipoComponente,
  id: identificador ?? '',
  rotulo,
  parametros,
  filhos: filhos.map(readComponent),
});

/**
 * An absent response gives an empty list, which `TelaDinamica` takes as the end of the questions.
 */
export const RecuperarTelaDinamicaMapperResponse = ({ textoTituloTela, listaComponentes = [] }: WireScreen = {}): Tela => ({
  title: textoTituloTela,
  listaComponentes: listaComponentes.map(readComponent),
});

/**
 * If a name occurs twice, the first one counts.
 */
export const getParametersValue = (parametros: Descriptor['parametros'], name: string): string | undefined =>
  parametros.find(({ nome }) => nome === name)?.valor;

/** Whether the customer may leave the component empty. */
export const isOptional = ({ parametros }: Descriptor) => isNo(getParametersValue(parametros, 'obrigatorio'));

/** Finds all components of a type at any depth. */
export const findAll = (type: string, components: Descriptor[]): Descriptor[] =>
  components.flatMap((component) => [...(component.type === type ? [component] : []), ...findAll(type, component.filhos)]);

const colours = new Map([
  ['azulescuro', KovColors.KovDarkBlue],
  ['azul', KovColors.KovBlue],
  ['amarelo', KovColors.KovYellow],
  ['cinza', KovColors.Gray],
  ['cinzaclaro', KovColors.LightGray],
  ['vermelho', KovColors.Red],
  ['branco', KovColors.White],
  ['preto', KovColors.Black],
]);
/**
 * Names must be in lower case, because `isDark` lowers its argument before it looks here.
 */
const DARK = ['azulescuro', 'azul', 'vermelho', 'preto'];

/** Returns "" for unknown colours. */
export const resolveColorValue = (name = ''): string => colours.get(name.toLowerCase()) ?? '';
export const isDark = (name = '') => DARK.includes(name.toLowerCase());
