import type { Navigation } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Message } from '@/journeys/pages/Message';
import { AbroadScreen, LoadedAbroad } from '../frame/AbroadScreen';
import { formatDay } from '../frame/dates';
import { reload } from '../frame/resources';
import { useRotulos } from '../frame/store';
import { getNotificacoes } from './operations';
import { useNotices } from './useNotices';

/** What the bank has written, the newest first. */
export default function CentralNotificacoes({ navigation }: { navigation: Navigation }) {
  const { centralNotificacoes, naoLida, semNotificacoes, semNotificacoesTexto } = useRotulos();
  return (
    <AbroadScreen title={centralNotificacoes} onRefresh={() => reload(getNotificacoes)}>
      <LoadedAbroad query={useNotices()}>
        {(notices) =>
          notices.length === 0 ? (
            <Message iconName="ui-notification" title={semNotificacoes} text={semNotificacoesTexto} />
          ) : (
            <CardRows>
              {notices.map(({ codigo, titulo, data, lida }) => (
                <NavigationLine
                  key={codigo}
                  chevron
                  label={titulo}
                  description={[!lida && naoLida, formatDay(data)].filter(Boolean).join('\n')}
                  prefixIconProps={{ name: lida ? 'file-check' : 'ui-notification' }}
                  onPress={() => navigation.navigate('DetalheNotificacao', { codigo })}
                />
              ))}
            </CardRows>
          )
        }
      </LoadedAbroad>
    </AbroadScreen>
  );
}
