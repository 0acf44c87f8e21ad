/*
 * Turns a list of descriptors from the exchange system into a screen. Each descriptor is rendered
 * by the component registered for it in the table below, and containers render their children
 * through the same table, to any depth. Navigation and the chosen files reach nested components
 * through a context, since a component receives only its descriptor. Fields carry the descriptor's
 * id as their name, so what is entered can be matched to it.
 */
import { createContext, useContext } from 'react';
import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { Label } from '@/design-system/components/text/Label';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { tell } from '@/journeys/asking/ask';
import { type DocumentFiles, DocumentSlots } from '@/journeys/documents/DocumentSlots';
import { Details } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { type ItemProps, Items, type ItemTypes } from '@/templates';
import { KovColors } from '@/ui-kit/theme';
import { type Descriptor, getParametersValue, isDark, isOptional, resolveColorValue } from './screen';

interface Surroundings {
  navigation: Navigation;
  files: DocumentFiles;
  /**
   * Takes a function from the former files to the new ones, so that several document components
   * can change the same collection in turn.
   */
  onFiles(change: (files: DocumentFiles) => DocumentFiles): void;
}
const Surrounding = createContext<Surroundings | null>(null);
/**
 * The cast hides the null default: components that use this must be rendered inside
 * `GdcMontaTela`, or reading a field fails.
 */
const useSurroundings = () => useContext(Surrounding) as Surroundings;

type Props = { item: Descriptor };
const valueIn = ({ parametros }: Descriptor) => getParametersValue(parametros, 'valor') ?? '';
/**
 * Takes one row from each direct child. Deeper descendants aren't shown.
 */
const rowsOf = ({ filhos }: Descriptor) => filhos.map((row) => ({ label: row.rotulo, value: valueIn(row) }));

const NEW_SALE = 'btnNovaOprVnd';

/**
 * Only the button for a new sale acts, by returning to the first screen of the stack. With another
 * id, a press does nothing.
 */
function GdcBotao({ item: { id, rotulo } }: Props) {
  const { navigation } = useSurroundings();
  return <Button label={rotulo} onPress={() => id === NEW_SALE && navigation.popToTop()} />;
}

/**
 * Without a usable colour the container gets no padding or rounded corners either, only the gap.
 * On a dark background its label turns white.
 */
function GdcContainer({ item: { rotulo, parametros, filhos } }: Props) {
  const colour = getParametersValue(parametros, 'corFundo');
  const backgroundColor = resolveColorValue(colour) || undefined;
  return (
    <View style={[{ gap: 12 }, backgroundColor ? { backgroundColor, padding: 16, borderRadius: 20 } : undefined]}>
      {rotulo ? <Label color={isDark(colour) ? KovColors.White : undefined}>{rotulo}</Label> : null}
      <Components list={filhos} />
    </View>
  );
}

/**
 * Only a required document gets a message for when it's missing. An optional one can be left out.
 */
function GdcDocumento({ item }: Props) {
  const { id, rotulo } = item;
  const { navigation, files, onFiles } = useSurroundings();
  return (
    <DocumentSlots
      navigation={navigation}
      slots={[
        { id, label: rotulo, kinds: ['image', 'pdf'], missing: isOptional(item) ? undefined : `Falta adicionar: ${rotulo}.` },
      ]}
      files={files}
      onChange={onFiles}
    />
  );
}

function GdcEntradaTexto({ item }: Props) {
  // A missing limit, one that isn't a number or 0 all mean no limit, while '40' gives 40.
  const maxLength = Number(getParametersValue(item.parametros, 'tamanhoMaximo')) || undefined;
  return <TextField name={item.id} label={item.rotulo} required={!isOptional(item)} maxLength={maxLength} />;
}

/**
 * Consent is always required, whatever the descriptor says about being optional. The label serves
 * as the checkbox text and as the title of the terms, whose text is in `valor`.
 */
function GdcTermosCondicoes({ item }: Props) {
  const { id, rotulo } = item;
  return (
    <View>
      <CheckboxGroup name={id} required options={[{ id: 'S', label: rotulo }]} />
      <Button label="Ler o termo" kind="transparent" size="small" onPress={() => tell({ title: rotulo, text: valueIn(item) })} />
    </View>
  );
}

/** The password component is missing here because it is in the footer. */
const components: Record<string, (props: Props) => React.ReactNode> = {
  GdcEntradaTexto,
  // With a value it's a labelled detail. Without one the label itself is the text.
  GdcSaidaTexto: ({ item }) =>
    valueIn(item) ? <Details details={[{ label: item.rotulo, value: valueIn(item) }]} /> : <Paragraph>{item.rotulo}</Paragraph>,
  GdcLista: ({ item }) => <Details title={item.rotulo} details={rowsOf(item)} />,
  GdcGrupoInformacao: ({ item }) => <Details title={item.rotulo} details={rowsOf(item)} />,
  GdcDocumento,
  GdcBotao,
  GdcAvisos: ({ item }) => <Note>{item.rotulo}</Note>,
  GdcContainer,
  GdcTermosCondicoes,
};
/**
 * The keys are the system's component names, so renaming a function listed by its short form would
 * also change its key.
 */
const types = components as unknown as Record<string, React.ComponentType<ItemProps>> satisfies ItemTypes;

/**
 * Defined after `GdcContainer`, which refers to it. This works because it's only read when
 * rendering, after the module has loaded.
 */
const Components = ({ list }: { list: Descriptor[] }) => <Items items={list} types={types} />;

interface DescribedScreenProps extends Surroundings {
  listaComponentes: Descriptor[];
}

/** Renders the components described by the exchange system, in its order. Unknown ones are left out. */
export const GdcMontaTela = ({ listaComponentes, ...surroundings }: DescribedScreenProps) => (
  <Surrounding value={surroundings}>
    <Components list={listaComponentes} />
  </Surrounding>
);
