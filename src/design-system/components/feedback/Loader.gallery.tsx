/*
 * Shows the loader while it waits, on a dark ground, and with both results, next to a progress bar
 * at 65. Samples without a `type` get the rippling mark, which is what `Loader` falls back to.
 */
import { Sample } from '../../gallery';
import { Loader } from './Loader';
import { ProgressBar } from './ProgressBar';

export default () => (
  <>
    <Sample title="Esperando">
      <Loader message="Aguarde..." />
      <Loader type="spinner" message="Buscando seus lançamentos" />
      <Loader type="onboard" message="Preparando sua conta" />
      <ProgressBar value={65} description="Enviando documentos" valueLabel="65%" />
    </Sample>
    <Sample title="Sobre a cor do banco" dark>
      <Loader light message="Aguarde..." />
      <Loader light type="spinner" message="Aguarde..." />
    </Sample>
    <Sample title="Terminou">
      <Loader result="success" message="Pix enviado" />
      <Loader result="critical" message="Não foi possível enviar" />
    </Sample>
  </>
);
