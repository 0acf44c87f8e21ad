/*
 * Shows one message, found by its code in the list from useNotices, and marks it as read when it
 * opens. If the message has a question, the choice is kept locally until the footer button sends
 * it; an answer already given is shown instead. A document is downloaded only on request and then
 * saved or, failing that, displayed.
 */
import { useEffect, useState } from 'react';
import { KovFileSystem } from '@/core/files';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { Caption } from '@/design-system/components/text/Caption';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { showDocument } from '@/journeys/documents/showDocument';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { Message } from '@/journeys/pages/Message';
import { AbroadScreen, LoadedAbroad } from '../frame/AbroadScreen';
import { formatDay } from '../frame/dates';
import { runAbroad, tellDone } from '../frame/failures';
import { rotulosNow, useRotulos } from '../frame/store';
import { getArquivo, marcarComoLida, type Notificacao, registraRespostaNotificacao } from './operations';
import { useNotices } from './useNotices';

/** One message with its document and question. */
export default function DetalheNotificacao({ navigation, route: { params } }: ScreenProps<{ codigo: string }>) {
  const rotulos = useRotulos();
  const notices = useNotices();
  // Undefined both while the list is loading and when the message is gone. Below, the presence of
  // notices.data tells the two cases apart.
  const item = notices.data?.find(({ codigo }) => codigo === params.codigo);
  // Holds the code of the chosen option, and null until there is a choice, which keeps the button
  // disabled.
  const [itemSelecionado, select] = useState<string | null>(null);
  // Compared with false on purpose: with a plain negation, a message that hasn't loaded would
  // count as unread.
  const isUnread = item?.lida === false;
  // Depends on the flag and the code rather than on the item, so a reloaded list with the same
  // values doesn't send the request again.
  useEffect(() => {
    // Errors are ignored, because the message then simply stays unread.
    if (isUnread) marcarComoLida({ codigo: params.codigo }).catch(() => {});
  }, [isUnread, params.codigo]);

  const registrarResposta = () =>
    runAbroad(async () => {
      // The button is disabled without a choice, so the empty string mainly satisfies the type.
      // The confirmation comes after the await, so a failed request never reports success.
      await registraRespostaNotificacao({ codigo: params.codigo, codigoOpcao: itemSelecionado ?? '' });
      tellDone(rotulos.respostaRegistrada);
    });

  // Needs at least one option and no earlier answer. Boolean matters for an empty list: its length
  // 0 would otherwise reach the footer as a number to render.
  const canAnswer = Boolean(item?.opcoes?.length) && !item?.resposta;
  // LoadedAbroad gets the query's state but the single message as its data, so loading and
  // failures are still handled there while the content receives one item.
  return (
    <AbroadScreen
      title={rotulos.centralNotificacoes}
      footer={
        canAnswer && (
          <Button label={rotulos.continue} disabled={itemSelecionado === null} onPress={() => void registrarResposta()} />
        )
      }
    >
      {/* The bank may have deleted the message. */}
      {notices.data && !item ? (
        <Message iconName="ui-notification" title={rotulos.semNotificacoes} />
      ) : (
        <LoadedAbroad query={{ ...notices, data: item }}>
          {({ titulo, texto, data, nomeArquivo, opcoes = [], resposta, codigo }) => (
            <>
              <Title size="large">{titulo}</Title>
              <Caption>{formatDay(data)}</Caption>
              <Paragraph>{texto}</Paragraph>
              {nomeArquivo && (
                <CardRows>
                  <NavigationLine
                    chevron={false}
                    label={`${rotulos.visualizarDocumento}: ${nomeArquivo}`}
                    prefixIconProps={{ name: 'ui-download' }}
                    onPress={() => void salvarArquivoPDFNoDisco({ codigo, nomeArquivo }, navigation)}
                  />
                </CardRows>
              )}
              {canAnswer && (
                <RadioButtonGroup
                  accessibilityLabel={rotulos.suaResposta}
                  options={opcoes.map((opcao) => ({ id: opcao.codigo, label: opcao.texto }))}
                  selectedId={itemSelecionado ?? undefined}
                  onSelect={select}
                />
              )}
              {resposta && (
                <Details
                  details={[
                    { label: rotulos.suaResposta, value: opcoes.find((opcao) => opcao.codigo === resposta)?.texto ?? resposta },
                  ]}
                />
              )}
            </>
          )}
        </LoadedAbroad>
      )}
    </AbroadScreen>
  );
}

/** Saves the file with the name sent by the bank. If the phone can't, customers can still read and share it. */
const salvarArquivoPDFNoDisco = (
  { codigo, nomeArquivo: fileName = '' }: Pick<Notificacao, 'codigo' | 'nomeArquivo'>,
  navigation: Navigation,
) =>
  runAbroad(async () => {
    // Runs inside runAbroad, so a failed download goes there and neither saving nor showing is
    // attempted.
    const base64Content = await getArquivo({ codigo });
    // The labels are read with rotulosNow because hooks can't be used outside a component.
    const showing = { title: fileName, fileName, rigthButtonLabel: rotulosNow().salvarOuCompartilhar };
    // The failure handler is the second argument of then, not a later catch, so it runs only if
    // writing the file fails, not if the confirmation does.
    await KovFileSystem.writeBase64ToDocuments({ base64Content, fileName }).then(
      () => tellDone(rotulosNow().documentoSalvo),
      () => showDocument(base64Content, showing, navigation),
    );
  });
