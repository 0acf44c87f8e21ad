/*
 * A gallery page with one button for each sample sheet. The sheets are mounted next to their
 * buttons from the start, and a press opens one by its id through KovBottomSheet, so no state is
 * needed here.
 */
import { View } from 'react-native';
import { Sample } from '@/design-system/gallery';
import { KovButton } from '../basics/KovButton';
import { KovBottomSheet } from './KovBottomSheet';

/**
 * Stands in for the actions of the list, so that its rows can be tapped without any effect of
 * their own.
 */
const go = () => {};
/**
 * The sheet bodies hang on KovBottomSheet as properties, so one import is enough for the frame and
 * its contents.
 */
const { Info, List, Input, Calendar } = KovBottomSheet;

/**
 * A key serves as the button's title, the React key and the sheet's id. Renaming 'Confirmação'
 * therefore also means changing the `hide` call in its `onPressOk`, which names the same id. The
 * elements are created once, when the module loads, and reused on each render.
 */
const sheets = {
  Confirmação: (
    <Info
      inline
      lead="FAVORITOS"
      icon="interface-alert-triangle"
      title="Excluir este contato?"
      description="Você pode cadastrar de novo quando quiser. Os pagamentos já feitos continuam no extrato."
      theme="critical"
      primaryButtonTitle="EXCLUIR"
      secondaryButtonTitle="CANCELAR"
      onPressOk={() => KovBottomSheet.hide('Confirmação')}
    />
  ),
  Falha: (
    <Info
      theme="error"
      title="Não foi possível concluir"
      description='Tente de novo em alguns minutos ou ligue para <a href="tel:40040001">4004 0001</a>.'
      code="G991-4821"
      primaryButtonTitle="TENTAR NOVAMENTE"
      secondaryButtonTitle="VER OUTRAS FORMAS DE PAGAMENTO"
      inline
    />
  ),
  'Só texto': <Info description="O valor cai na conta em até um dia útil, sempre até as 18 horas de Brasília." />,
  Lista: (
    <List
      title="Devolução"
      lead="PIX RECEBIDO"
      data={[
        { title: 'Devolver o valor todo', icon: 'banking-money-send', onPress: go },
        { title: 'Devolver uma parte', icon: 'percent-box', onPress: go },
        { title: 'Ver o comprovante', icon: 'file-document', onPress: go },
      ]}
    />
  ),
  Texto: (
    <Input
      title="Nome do favorito"
      lead="FAVORITOS"
      description="Só você vê este nome."
      label="Nome"
      placeholder="Como você chama?"
      required
      maxLength={20}
      primaryButtonTitle="Adicionar"
      secondaryButtonTitle="Cancelar"
      inline
    />
  ),
  Data: <Calendar title="Quando?" buttonTitle="ESCOLHER" pastScrollRange={0} futureScrollRange={12} />,
};

/**
 * `show` gets the id that the KovBottomSheet below it is mounted with. Both come from the same
 * entry, so a new sample needs only one more property in `sheets`.
 */
export default () => (
  <Sample title="Toque para abrir">
    {Object.entries(sheets).map(([id, body]) => (
      <View key={id}>
        <KovButton secondary title={id} onPress={() => KovBottomSheet.show(id)} />
        <KovBottomSheet id={id} dismissOnOutsidePress>
          {body}
        </KovBottomSheet>
      </View>
    ))}
  </Sample>
);
