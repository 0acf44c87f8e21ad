/*
 * Shows the result after life insurance has been bought. Price, premium service and the right to
 * withdraw come with the route, so the heading needs no request, while the plan and the
 * beneficiaries are loaded with the proposal's number. Only the figures wait inside `Loaded`; the
 * heading, the note and the way back are drawn regardless of that query. Each way out that leaves
 * the sale goes through one handler, which returns to the insurance centre.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { isYes } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { useStyles } from '@/design-system/theme';
import { useBack } from '@/journeys/flow/useBack';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { ResultHead, ResultScreenStyles } from '@/journeys/pages/ResultScreen';
import { getBankProposal } from '../central/operations';
import { openInsuranceDocument } from '../kit/documents';
import { backToCentral } from '../kit/exits';
import { Figures } from '../kit/Figures';
import { writeShare } from '../kit/texts';
import { useValidity } from '../quote/hiring/HiredScreen';
import type { Paid } from '../quote/hiring/hire';
import type { LifeDraft } from './draft';
import { premiumSection } from './plans/plans';

/**
 * What the hiring step hands over. `price` is read from here too, and comes from `Paid`.
 */
interface Params extends Paid, Pick<LifeDraft, 'premiumService'> {
  propostaId: number;
  indicadorCancelamentoPermitido?: string;
}

export default function LifeProposalScreen({ navigation, route }: ScreenProps<Params>) {
  const { propostaId, indicadorCancelamentoPermitido, price, premiumService } = route.params;
  const { fades } = useStyles(ResultScreenStyles);
  // The footer reads this query as well: the download button appears only once the answer contains
  // a plan text.
  const query = useAnswer(getBankProposal, { key: propostaId });
  // Looked up separately from the proposal. Its rows are spread into the first card, after the
  // proposal number.
  const validity = useValidity(propostaId);
  const onPressGoBackToCentral = () => backToCentral('vida');
  // Gives the system's way back the same target as the header and the footer button, so that the
  // customer doesn't land in the finished sale again.
  useBack(onPressGoBackToCentral);
  // Because `tipo` is set, `downloadInsuranceDocument` asks the policy system and not the form
  // system.
  const downloadProposal = () => openInsuranceDocument({ tipo: 'PROPOSTA', propostaId }, navigation);
  return (
    <ScreenContainer
      header={<NavbarHeader title="Proposta" backLabel="Voltar a central de seguros" onGoBack={onPressGoBackToCentral} />}
      footer={
        <>
          <Button label="Ver meus seguros" onPress={onPressGoBackToCentral} />
          {query.data?.textoPlanoContrato && (
            <Button
              label="BAIXAR PROPOSTA"
              accessibilityLabel="Baixar proposta"
              accessibilityHint="Baixar proposta"
              kind="transparent"
              onPress={downloadProposal}
            />
          )}
        </>
      }
      style={fades.done}
    >
      <ResultHead title="Seguro de vida contratado" amount={price} />
      <Loaded query={query}>
        {({ textoPlanoContrato, listaBeneficiario = [] }) => (
          <Figures
            sections={[
              {
                rows: [
                  { label: 'Plano', value: textoPlanoContrato },
                  { label: 'Proposta', value: String(propostaId) },
                  ...validity,
                ],
              },
              {
                title: 'Beneficiários',
                rows: listaBeneficiario.map((each) => ({
                  label: each.nomeBeneficiarioContrato,
                  description: each.codigoNivelParentescoBeneficiarioContrato,
                  value: writeShare(each.percentualParticipacaoBeneficiarioContrato),
                })),
              },
              premiumSection(premiumService),
            ]}
          />
        )}
      </Loaded>
      {isYes(indicadorCancelamentoPermitido) && (
        <Note>Você pode desistir em até 7 dias. Veja como em “Alterar ou cancelar”.</Note>
      )}
    </ScreenContainer>
  );
}
