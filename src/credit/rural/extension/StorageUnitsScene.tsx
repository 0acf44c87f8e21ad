/*
 * Lets the customer choose the storage unit that holds the product for the guarantee. It asks for
 * the units by the operation in the flow's draft, and the chosen unit goes into the draft for the
 * scene with the products. The bank's message appears above the units or, if there are none, in
 * the empty state.
 */
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { ExtensionPage } from './ExtensionPage';
import { extensionFlow } from './flow';
import { StretchableOperationService } from './operations';

/**
 * Choosing a unit also clears the product. Without that, a customer who comes back and picks
 * another unit would keep a product stored in the earlier one.
 */
export default function StorageUnitsScene(props: FlowProps) {
  const { draft, next } = useFlow(extensionFlow, props);
  // The draft's operation is optional, but the request needs a number, so 0 stands in when there
  // is none.
  const numeroUnicoOperacao = draft.operation?.numeroUnicoOperacao ?? 0;
  const query = useAnswer(StretchableOperationService.getStorageUnits, { numeroUnicoOperacao });
  return (
    <ExtensionPage progress={35} title="Onde está guardado o produto?">
      <Loaded
        query={query}
        listIn={({ unidades }) => unidades}
        empty={({ textoMensagemExibicaoUsuario: message }) => ({
          iconName: 'home',
          title: 'Nenhuma unidade armazenadora encontrada',
          text: message,
        })}
      >
        {({ unidades = [], textoMensagemExibicaoUsuario: message }) => (
          <>
            {message && <Note>{message}</Note>}
            <CardRows>
              {unidades.map((unit) => (
                <NavigationLine
                  key={unit.codigoBemUnidadeArmazenadora}
                  label={unit.textoDescricaoLocalizacao}
                  description={`${unit.textoDescricaoUnidadeArmazenadora} · ${unit.nomeMunicipio}, ${unit.siglaUnidadeFederacao}`}
                  onPress={() => void next({ unit, product: undefined })}
                />
              ))}
            </CardRows>
          </>
        )}
      </Loaded>
    </ExtensionPage>
  );
}
