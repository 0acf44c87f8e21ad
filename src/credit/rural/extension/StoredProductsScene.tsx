/*
 * Lets the customer choose the stored product that will guarantee the operation. The operation and
 * the unit in the draft decide which products the bank lists, and the chosen product joins them in
 * the draft for the terms and the signature.
 */
import { useAnswer } from '@/core/query';
import { inReais, writeNumber } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { ExtensionPage } from './ExtensionPage';
import { extensionFlow } from './flow';
import { StretchableOperationService } from './operations';

/**
 * Prices are converted with `Number` for display only: "1180.50" is shown as R$ 1.180,50 and
 * "1.250" as R$ 1,25, since the dot is a decimal point. The product goes into the draft as the
 * bank sent it, with its prices unconverted.
 */
export default function StoredProductsScene(props: FlowProps) {
  const { draft, next } = useFlow(extensionFlow, props);
  const numeroUnicoOperacao = draft.operation?.numeroUnicoOperacao ?? 0;
  // Like the operation's number, this falls back to 0 if the draft has no unit.
  const codigoBemUnidadeArmazenadora = draft.unit?.codigoBemUnidadeArmazenadora ?? 0;
  // Both numbers are part of the request, so a different unit asks for its own products.
  const query = useAnswer(StretchableOperationService.getStoredProducts, { numeroUnicoOperacao, codigoBemUnidadeArmazenadora });
  return (
    <ExtensionPage
      progress={60}
      step={draft.unit?.textoDescricaoLocalizacao}
      title="Qual produto fica em garantia?"
      text="Ele não pode ser vendido até o novo vencimento sem o acordo do banco."
    >
      <Loaded
        query={query}
        listIn={({ especies }) => especies}
        empty={({ textoMensagemExibicaoUsuario: message }) => ({
          iconName: 'home',
          title: 'Nenhum produto guardado nesta unidade',
          text: message || 'Volte e escolha a unidade onde está seu produto.',
        })}
      >
        {({ especies = [], textoMensagemExibicaoUsuario: message }) => (
          <>
            {message && <Note>{message}</Note>}
            <CardRows>
              {especies.map((product) => (
                <NavigationLine
                  key={product.codigoEspecieGarantia}
                  label={product.nomeEspecieGarantia}
                  description={`Quantidade: ${writeNumber(product.quantidadeProdutoProduzido)}\nValor unitário: ${inReais(Number(product.valorUnitarioProduto))}`}
                  value={inReais(Number(product.valorTotalProduto))}
                  onPress={() => void next({ product })}
                />
              ))}
            </CardRows>
          </>
        )}
      </Loaded>
    </ExtensionPage>
  );
}
