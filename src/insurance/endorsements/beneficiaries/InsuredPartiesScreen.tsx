/*
 * Shows, without any way to edit them, the parties who are paid under a policy. The query passes
 * the proposal, the product and the version for that product to `loadInsuredParties`, which
 * returns a title and a list that is never undefined. `Loaded` takes the list through `listIn` and
 * has a text for when it is empty; otherwise each party becomes one block of details.
 */
import { useAnswer } from '@/core/query';
import { formatCnpj, formatCpf } from '@/core/text';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { QuoteStepHeader } from '../../quote/QuoteScreen';
import type { EndorsementProps } from '../EndorsementMenuScreen';
import { partiesVersionOf } from '../versions';
import { loadInsuredParties } from './operations';

/**
 * The persons who are paid after a claim about a home or a business. They are defined by the contract, so they can't be changed
 * here.
 */
export default function InsuredPartiesScreen({ route }: EndorsementProps) {
  const { proposalId, product } = route.params;
  const query = useAnswer(loadInsuredParties, { proposalId, product, version: partiesVersionOf(product) });
  // The key joins type and document, so one person listed under two types still gets two keys. A
  // document of any type but CNPJ is formatted as a CPF. For the owner, a missing indicator passes
  // `false` to `fact`, while an indicator that is false is written as "Não".
  return (
    <ScreenContainer header="Beneficiários">
      <Loaded
        query={query}
        listIn={({ parties }) => parties}
        empty={{
          iconName: 'ui-user',
          title: 'A seguradora não informou beneficiários',
          text: 'Se ninguém foi indicado, o valor é pago a quem fez o seguro.',
        }}
      >
        {({ title, parties }) => (
          <>
            <QuoteStepHeader title={title} subtitle="Confira os beneficiários do seu seguro." />
            {parties.map(({ numeroTipo, tipo, nome, documento, tipoDocumento, indicadorProprietario }) => (
              <Details
                key={`${numeroTipo} ${documento}`}
                title={tipo}
                details={[
                  ...fact('Nome', nome),
                  ...fact(tipoDocumento, tipoDocumento === 'CNPJ' ? formatCnpj(documento) : formatCpf(documento)),
                  ...fact('Dono do imóvel', indicadorProprietario !== undefined && (indicadorProprietario ? 'Sim' : 'Não')),
                ]}
              />
            ))}
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
