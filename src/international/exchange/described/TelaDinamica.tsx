import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import { isYes } from '@/core/text';
import { showToast } from '@/design-system/components/overlay/showToast';
import type { Values } from '@/design-system/form';
import type { DocumentFiles } from '@/journeys/documents/DocumentSlots';
import { SigningFooter } from '@/journeys/order/SigningFooter';
import { sign } from '@/journeys/order/sign';
import { Loaded } from '@/journeys/pages/Loaded';
import { ExchangePage } from '../ExchangePage';
import { fetchDossieAsync } from '../remittances/operations';
import { GdcMontaTela } from './GdcMontaTela';
import { RecuperarTelaDinamicaService, responderTelaDinamica } from './operations';
import { findAll, RecuperarTelaDinamicaMapperResponse, type Tela } from './screen';

const asText = (value: unknown) => (value instanceof Set ? [...value].join(',') : String(value ?? ''));

/** What the bank would have answered, if it no longer waits for an answer. */
async function findEnd(number: number) {
  const asking = (await fetchDossieAsync()).find(({ numeroIdentificadorDossie }) => numeroIdentificadorDossie === number);
  return asking && !isYes(asking.indicadorPendencia) ? { listaComponentes: [] } : undefined;
}

/** A screen described by the exchange system, usually because it needs more information about a transfer. */
export default function TelaDinamica({ navigation, route }: ScreenProps<{ numero: number }>) {
  const numeroIdentificadorDossieCambio = route.params.numero;
  const query = useAskedOnce(async () =>
    RecuperarTelaDinamicaMapperResponse(await RecuperarTelaDinamicaService({ numeroIdentificadorDossieCambio })),
  );
  /** The screens that came as answers. Each replaces the one before. */
  const [answers, setAnswers] = useState<Tela[]>([]);
  const [files, setFiles] = useState<DocumentFiles>({});
  const tela = answers.at(-1) ?? query.data;
  const [password] = findAll('GdcSenha', tela?.listaComponentes ?? []);

  async function answer({ secret, ...values }: Values, { listaComponentes }: Tela) {
    const documents = findAll('GdcDocumento', listaComponentes);
    const listaResposta = [
      ...Object.entries(values).map(([identificador, value]) => ({ identificador, valor: asText(value) })),
      ...documents.map(({ id }) => ({ identificador: id, valor: files[id]?.base64 ?? '' })),
    ];
    const done = await sign({
      title: password.rotulo,
      typed: secret,
      send: (typed) => responderTelaDinamica({ numeroIdentificadorDossieCambio, listaResposta }, typed),
      // The bank refuses a second answer, because it's no longer waiting for one.
      repeatable: true,
      lookUp: () => findEnd(numeroIdentificadorDossieCambio),
    });
    if (!done) return;
    const next = RecuperarTelaDinamicaMapperResponse(done.answer);
    if (next.listaComponentes.length === 0) {
      showToast({ message: 'O banco recebeu sua resposta.' });
      return navigation.goBack();
    }
    setAnswers([...answers, next]);
    setFiles({});
  }

  return (
    <ExchangePage
      // Otherwise the fields would keep their texts and ticks for the questions of the next screen.
      key={answers.length}
      title={tela?.title}
      onSubmit={(values) => tela && void answer(values, tela)}
      footer={password && <SigningFooter action={password.rotulo} />}
    >
      <Loaded query={{ ...query, data: tela }}>
        {({ listaComponentes }) => (
          <GdcMontaTela navigation={navigation} listaComponentes={listaComponentes} files={files} onFiles={setFiles} />
        )}
      </Loaded>
    </ExchangePage>
  );
}
