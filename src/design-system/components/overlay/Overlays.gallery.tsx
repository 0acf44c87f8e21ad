/*
 * Shows samples of the overlays: sheets, toasts, panels below a button, and tooltips. Sheets and
 * toasts are tables from a button's label to what it opens, so a new entry gets its button without
 * further code. Sheets and toasts open through function calls, whereas the panels depend on state
 * kept in DropDown.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Sample } from '../../gallery';
import { TextField } from '../field/TextField';
import { Icon } from '../icon/Icon';
import { SimpleLine } from '../line/SimpleLine';
import { Button } from '../press/Button';
import { Paragraph } from '../text/Paragraph';
import { AbsoluteView } from './AbsoluteView';
import { closeBottomSheet, openBottomSheet, type SheetEntry } from './openBottomSheet';
import { showToast } from './showToast';
import { Tooltip } from './Tooltip';

const close = () => closeBottomSheet('exemplo');
/**
 * Returns a function, so that building the table below opens nothing; the sheet opens when its
 * button is pressed. Every sample uses the id that close expects, and the type keeps an entry from
 * bringing its own.
 */
const sheet = (entry: Omit<SheetEntry, 'bottomSheetId'>) => () => openBottomSheet({ bottomSheetId: 'exemplo', ...entry });

const sheets: Record<string, () => void> = {
  Confirmar: sheet({
    title: 'Excluir este contato?',
    paragraph: 'Você pode cadastrar de novo quando quiser. Os pagamentos já feitos continuam no extrato.',
    buttonGroupProps: { critical: true, children: [<Button key="sim" label="Excluir contato" onPress={close} />] },
  }),
  Preencher: sheet({
    title: 'Nome do contato',
    children: <TextField label="Apelido" />,
    buttonGroupProps: {
      inline: true,
      children: [
        <Button key="não" kind="transparent" label="Agora não" onPress={close} />,
        <Button key="sim" label="Salvar" onPress={close} />,
      ],
    },
  }),
  'Conteúdo longo': sheet({
    title: 'Escolha o banco',
    children: Array.from({ length: 30 }, (_, index) => <SimpleLine key={index} label={`Banco ${index + 1}`} onPress={close} />),
  }),
};

const toasts: Record<string, Parameters<typeof showToast>[0]> = {
  Avisar: { message: 'Removido dos Favoritos.', iconName: 'ui-subtract', link: { label: 'Desfazer' } },
  'Avisar de uma falha': {
    message: 'Não conseguimos atualizar a sua lista de contatos agora. Tente de novo em alguns minutos.',
    status: 'critical',
  },
  'Avisar no alto': { message: 'Comprovante salvo', status: 'success', position: 'top' },
};

/**
 * Long enough to go past the tooltip's shortest time: 95 letters at 60 ms each keep it open for
 * 5700 ms. 'Curto' would get only 5 * 60 = 300 ms, so the minimum of 3000 ms applies.
 */
const help = 'É o nome que aparece na sua fatura e nas mensagens que enviamos. Você pode mudar quando quiser.';

/**
 * The text's length is part of the label, so the three samples, which look the same, have
 * different names for a screen reader, such as 'Ajuda 5' for 'Curto'.
 */
const Explained = ({ text }: { text: string }) => (
  <Tooltip text={text} accessibilityLabel={`Ajuda ${text.length}`}>
    <View style={{ padding: 10 }}>
      <Icon name="ui-information" />
    </View>
  </Tooltip>
);

function DropDown({ relativeSize }: { relativeSize?: boolean }) {
  // onHide has to set this back to false. AbsoluteView measures its anchor only when visible
  // changes, so if it stayed true, the next press would change nothing and the panel wouldn't open
  // again.
  const [visible, setVisible] = useState(false);
  return (
    <AbsoluteView
      visible={visible}
      onHide={() => setVisible(false)}
      relativeSize={relativeSize}
      withBackdropColor={!relativeSize}
      withElevation
      absoluteComponent={
        <Paragraph style={{ padding: 16 }}>Sugestões aparecem aqui, por cima do resto da tela, enquanto você procura.</Paragraph>
      }
    >
      <Button
        label={relativeSize ? 'Abrir abaixo' : 'Abrir até o fim'}
        kind="secondary"
        debounceTime={0}
        onPress={() => setVisible(true)}
      />
    </AbsoluteView>
  );
}

/**
 * The tooltips stand at the left, in the middle and at the right of their row, to show how a
 * bubble is kept on the screen. At the right edge a wide one can't be centred on its icon, so it
 * moves left until 16 remain beside it.
 */
export default () => (
  <>
    <Sample title="Folhas">
      {Object.entries(sheets).map(([label, open]) => (
        <Button key={label} label={label} debounceTime={0} onPress={open} />
      ))}
    </Sample>
    <Sample title="Avisos">
      {Object.entries(toasts).map(([label, toast]) => (
        <Button key={label} label={label} kind="secondary" debounceTime={0} onPress={() => showToast(toast)} />
      ))}
    </Sample>
    <Sample title="AbsoluteView">
      <DropDown relativeSize />
      <DropDown />
    </Sample>
    <Sample title="Tooltip">
      <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
        <Explained text="Curto" />
        <Explained text={help} />
        <Explained text={`Longo: ${help}`} />
      </View>
    </Sample>
  </>
);
