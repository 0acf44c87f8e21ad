/*
 * Gathers the screens of the accounts abroad into one module and offers an entry to it for other
 * bundles. The keys are the names that screens pass to `navigation.navigate`, so a renamed key has
 * to be renamed in those calls as well. The entry takes its `needs` from Home, which keeps its
 * conditions the same as those of the module's first screen.
 */
import { joinScreens, screensFor } from '@/core/bundles';
import { cardAbroadScreens } from './cards/screens';
import { ABROAD_MODULE, ContasExterior } from './frame/ContasExterior';
import { transferScreens } from './transfers/screens';

/** Names such as "Home" and "Menu" are only valid within the module. */
export const abroadModules = {
  [ABROAD_MODULE]: joinScreens(
    screensFor(['abroad'], {
      // The import sits inside a function, so a screen's code isn't loaded until that function is
      // called.
      Home: () => import('./home/Home'),
      Menu: () => import('./home/Menu'),
      MenuSublevel: () => import('./home/MenuSublevel'),
      AtividadeConta: () => import('./account/AtividadeConta'),
      ListarNumerosCadastrados: () => import('./phones/ListarNumerosCadastrados'),
      // Needs a `phone` in its parameters, which ListarNumerosCadastrados passes along.
      ReativarCelular: () => import('./phones/ReativarCelular'),
      HabilitarDispositivo: () => import('./phones/HabilitarDispositivo'),
      EsqueciMinhaSenha: () => import('./passwords/EsqueciMinhaSenha'),
      ResetSenha: () => import('./passwords/ResetSenha'),
      TrocarSenha: () => import('./passwords/TrocarSenha'),
      Configuracoes: () => import('./settings/Configuracoes'),
      ListaSelecionarIdioma: () => import('./settings/ListaSelecionarIdioma'),
      CentralNotificacoes: () => import('./notices/CentralNotificacoes'),
      DetalheNotificacao: () => import('./notices/DetalheNotificacao'),
      TermosAcordo: () => import('./terms/TermosAcordo'),
      TermoAcordo: () => import('./terms/TermoAcordo'),
      DadosCliente: () => import('./terms/DadosCliente'),
    }),
    transferScreens,
    cardAbroadScreens,
  ),
};

/** With this, the menus of other bundles open this area. */
export const abroadEntry = { ContasExterior: { screen: ContasExterior, needs: abroadModules[ABROAD_MODULE].Home.needs } };
