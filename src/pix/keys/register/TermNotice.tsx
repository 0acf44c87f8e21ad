/*
 * Tells the customer which personal data a key reveals and opens the full term on request. The
 * term is fetched when the link is pressed, not when the notice appears.
 */
import { KovUser } from '@/core/user';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { tell } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';
import { APPLICATION_CONTEXT } from '../constants';
import { gerarTermoCompromisso } from '../operations';

/**
 * If run returns no term, no dialog is opened.
 */
async function showTerm() {
  const term = await run(() =>
    gerarTermoCompromisso({ siglaSistemaResponsavelInclusao: APPLICATION_CONTEXT.APPLICATION_INITIAL }),
  );
  if (term) tell({ title: 'Termo de cadastro da chave', text: term });
}

/** What the customer agrees to when registering a key. */
export function TermNotice() {
  // A company's CNPJ is visible in full, a person's CPF only in part, so the two wordings aren't
  // interchangeable.
  const seen = KovUser.isPJ() ? 'o nome e o CNPJ da empresa' : 'seu nome completo e parte do seu CPF';
  return (
    <>
      <Paragraph size="small" soft>
        {`Quem usa Pix e conhece a chave pode ver ${seen}, além do nome do banco.`}
      </Paragraph>
      <LinkNavigation label="Ler o termo de cadastro" onPress={() => void showTerm()} />
    </>
  );
}
