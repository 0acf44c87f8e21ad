import { Sample } from '../../gallery';
import { TextField } from '../field/TextField';
import { Button } from '../press/Button';
import { closeBottomSheet, openBottomSheet } from './openBottomSheet';
import { showToast } from './showToast';

const close = () => closeBottomSheet('exemplo');

export default () => (
  <Sample title="Toque para abrir">
    <Button
      label="Confirmar"
      width="auto"
      debounceTime={0}
      onPress={() =>
        openBottomSheet({
          bottomSheetId: 'exemplo',
          title: 'Excluir este contato?',
          paragraph: 'Você pode cadastrar de novo quando quiser. Os pagamentos já feitos continuam no extrato.',
          buttonGroupProps: {
            critical: true,
            children: [<Button key="sim" label="Excluir contato" onPress={close} />],
          },
        })
      }
    />
    <Button
      label="Preencher"
      width="auto"
      debounceTime={0}
      onPress={() =>
        openBottomSheet({
          bottomSheetId: 'exemplo',
          title: 'Nome do contato',
          children: <TextField label="Apelido" />,
          buttonGroupProps: {
            inline: true,
            children: [
              <Button key="não" kind="transparent" label="Agora não" onPress={close} />,
              <Button key="sim" label="Salvar" onPress={close} />,
            ],
          },
        })
      }
    />
    <Button
      label="Avisar"
      width="auto"
      debounceTime={0}
      onPress={() =>
        showToast({ message: 'Removido dos Favoritos.', iconName: 'ui-subtract', delay: 'long', link: { label: 'Desfazer' } })
      }
    />
  </Sample>
);
