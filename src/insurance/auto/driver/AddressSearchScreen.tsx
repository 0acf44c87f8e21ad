import { useState } from 'react';
import { TextField } from '@/design-system/components/field/TextField';
import type { Values } from '@/design-system/form';
import { DependentChoices } from '@/journeys/dependent-choices/DependentChoices';
import type { FlowProps } from '@/journeys/flow/flow';
import { Message } from '@/journeys/pages/Message';
import { run } from '@/journeys/task/run';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { useQuote } from '../../quote/quote';
import { findStreets, placesOfInsurer } from './address';

/** Finds a postcode by state, city and street. */
export default function AddressSearchScreen(props: FlowProps) {
  const quote = useQuote(props);
  const [missed, setMissed] = useState('');

  async function search({ uf, city, street }: Values) {
    const list = await run(() => findStreets(uf, city, street));
    if (!list) return;
    setMissed(list.length ? '' : street);
    if (list.length) quote.show('SelectAddress', { title: 'CEP', list, textInfo: 'SELECIONE O LOGRADOURO' });
  }
  return (
    <QuoteScreen quote={quote} title="Buscar CEP" next={{ label: 'Buscar' }} onSubmit={search}>
      <DependentChoices lists={placesOfInsurer} />
      <TextField name="street" label="Rua, avenida ou quadra" required />
      {missed !== '' && <Message title="Nenhum CEP encontrado" text={`Confira o nome da rua: ${missed}`} />}
    </QuoteScreen>
  );
}
