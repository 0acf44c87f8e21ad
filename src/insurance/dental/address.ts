/*
 * Converts the answer of the dental company's postcode search into its address record, and that
 * record into the fields of the address form. The payer's newly typed addresses go through the
 * same conversion, so trimming and empty defaults are decided in one place.
 */
import { onlyDigits } from '@/core/text';
import type { AddressLookUp } from '@/journeys/address/AddressFields';
import { getAddressByZipCode } from './operations';
import type { FoundPlace } from './records';

/** Converts an address to the dental company's format. */
export const mapCepAddress = ({ nmLgr, txCmptNmLgr, nmBai, cdMun, nmMun, sgUf }: FoundPlace, cep: string) => ({
  numeroCepPesquisa: 0,
  codigoTipoEndereco: 9,
  numeroSequenciaEnderecoAlteracao: 0,
  textoLocalizacao: nmLgr?.trim() ?? '',
  textoComplementoLocalizacao: txCmptNmLgr?.trim() ?? '',
  textoBairroLocalizacao: nmBai?.trim() ?? '',
  codigoMunicipioLocalizacao: cdMun,
  textoMunicipioLocalizacao: nmMun.trim(),
  textoUfLocalizacao: sgUf.trim(),
  numeroCepLocalizacao: cep,
  textoReferenciaLocalizacao: '',
});

/** The dental company has its own search for postcodes. */
export const dentalLookUp: AddressLookUp = {
  async find(typed) {
    // Digits come first because the request, the record and the returned numeroCep share this
    // value: "99999-999" becomes "99999999".
    const cep = onlyDigits(typed);
    const found = mapCepAddress(await getAddressByZipCode({ cep }), cep);
    return {
      numeroCep: cep,
      textoLogradouro: found.textoLocalizacao,
      textoComplemento: found.textoComplementoLocalizacao,
      textoBairro: found.textoBairroLocalizacao,
      textoMunicipioEndereco: found.textoMunicipioLocalizacao,
      codigoMunicipio: found.codigoMunicipioLocalizacao,
      siglaUf: found.textoUfLocalizacao,
    };
  },
};
