/*
 * Sends a customer whose registration needs documents that the app can't take to a branch, with
 * one text for both the notice and the page.
 */
import { useEffect } from 'react';
import { tell } from '@/journeys/asking/ask';
import { Message } from '@/journeys/pages/Message';
import { SERVICE_PHONES } from '../shared/texts';

const NEWS = {
  title: 'Contrate na sua agência',
  text: `O seu cadastro pede documentos que o app não recebe. Procure a sua agência ou ligue para ${SERVICE_PHONES[0].number}.`,
};

/** Shown instead of the products. */
export function OnlyAtBranch() {
  // The empty dependency list keeps the notice from coming back with each render.
  useEffect(() => tell(NEWS), []);
  return <Message iconName="ui-information" {...NEWS} />;
}
