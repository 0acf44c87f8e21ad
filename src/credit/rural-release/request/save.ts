/*
 * Turns the edited loan into the smaller records to be saved. Each level copies its identifying
 * fields, builds the level below and then drops entries whose list turned out empty. This has to
 * work from the inside out: an instalment without selected recipients disappears, which can empty
 * its subcontract and then its enterprise. If nothing is selected, the result is an empty list.
 * The selection comes from selectedIn, as it does for the requested totals, so both cover the same
 * recipients.
 */
import { Money } from '@/core/text';
import { plainDecimal } from '../../shared/format';
import type { CreditDestination, EditableOperation } from '../records';
import { instalmentsOf, subcontractsOf } from './place';
import { selectedIn } from './totals';

/**
 * The fields that are saved unchanged. The amount is missing because it is converted to text, and
 * names, descriptions and the scenario aren't saved.
 */
type Kept = Pick<
  CreditDestination,
  | 'numeroSequencialDestinacaoSolicitacao'
  | 'codigoControleDestinacaoCredito'
  | 'codigoTipoDestinatario'
  | 'codigoFormaMovimentacao'
  | 'codigoTipoBeneficiarioCredito'
  | 'numeroIdentificadorBeneficiarioCredito'
  | 'codigoInstituicaoFinanceiraCredito'
  | 'codigoAgenciaCredito'
  | 'numeroContaCredito'
  | 'digitoVerificadorContaCredito'
  | 'anotarCredito'
>;
export interface SavedDestination extends Kept {
  /** For example 12.5 */
  valorDestinacaoCredito: string;
}
/**
 * Has at least one recipient once the empty instalments have been filtered out.
 */
interface SavedInstalment {
  numeroParcelaLiberacao: number;
  destinacoesCredito: SavedDestination[];
}
interface SavedSubcontract {
  numeroSequencialSubcontratoSolicitacao: number;
  numeroSubcontratoOperacao: number;
  codigoOrigemRecurso: number;
  /**
   * Both conditions are saved as empty objects, whatever the loan contains.
   */
  condicaoCronograma: object;
  condicaoEncargo: object;
  /**
   * The element type never makes the compiler reject everything but an empty list.
   */
  parcelasReposicao: never[];
  parcelasLiberacao: SavedInstalment[];
}
/**
 * Identified by its sequence number, not its position, because dropping other enterprises moves it
 * within the list.
 */
export interface SavedEnterprise {
  numeroSequencialEmpreendimento: number;
  subcontratosOperacao: SavedSubcontract[];
}

/**
 * Names each field instead of spreading the recipient, so that data meant for display doesn't get
 * into the request. The amount goes through whole cents: 12.5 becomes 1250 and then the text 12.5.
 * A missing anotarCredito is saved as false.
 */
const savedDestination = (destination: CreditDestination): SavedDestination => ({
  numeroSequencialDestinacaoSolicitacao: destination.numeroSequencialDestinacaoSolicitacao,
  codigoControleDestinacaoCredito: destination.codigoControleDestinacaoCredito,
  valorDestinacaoCredito: plainDecimal(Money.cents(destination.valorDestinacaoCredito)),
  codigoTipoDestinatario: destination.codigoTipoDestinatario,
  codigoFormaMovimentacao: destination.codigoFormaMovimentacao,
  codigoTipoBeneficiarioCredito: destination.codigoTipoBeneficiarioCredito,
  numeroIdentificadorBeneficiarioCredito: destination.numeroIdentificadorBeneficiarioCredito,
  codigoInstituicaoFinanceiraCredito: destination.codigoInstituicaoFinanceiraCredito,
  codigoAgenciaCredito: destination.codigoAgenciaCredito,
  numeroContaCredito: destination.numeroContaCredito,
  digitoVerificadorContaCredito: destination.digitoVerificadorContaCredito,
  anotarCredito: destination.anotarCredito ?? false,
});

/** The data to save: the selected recipients, and only the enterprises and instalments that have some. */
export const formatarEmpreendimentosFinanciadosASalvar = ({ empreendimentosFinanciados }: EditableOperation): SavedEnterprise[] =>
  empreendimentosFinanciados
    .map((enterprise) => ({
      numeroSequencialEmpreendimento: enterprise.numeroSequencialEmpreendimento,
      subcontratosOperacao: subcontractsOf(enterprise)
        .map((subcontract) => ({
          numeroSequencialSubcontratoSolicitacao: subcontract.numeroSequencialSubcontratoSolicitacao,
          numeroSubcontratoOperacao: subcontract.numeroSubcontratoOperacao,
          codigoOrigemRecurso: subcontract.codigoOrigemRecurso,
          condicaoCronograma: {},
          condicaoEncargo: {},
          parcelasReposicao: [],
          parcelasLiberacao: instalmentsOf(subcontract)
            .map((instalment) => ({
              numeroParcelaLiberacao: instalment.numeroParcelaLiberacao,
              destinacoesCredito: selectedIn(instalment).map(savedDestination),
            }))
            .filter(({ destinacoesCredito }) => destinacoesCredito.length > 0),
        }))
        .filter(({ parcelasLiberacao }) => parcelasLiberacao.length > 0),
    }))
    .filter(({ subcontratosOperacao }) => subcontratosOperacao.length > 0);
