/*
 * Shows one season of a game, with arrows to the seasons beside it and, if there are several
 * groups, a button to the other game. A season that has started shows its rewards line and its
 * missions, while one still ahead offers only a place in the queue. Moving between seasons happens
 * outside: the callbacks change the place, and a new `game` comes back in as a prop.
 */
import { View } from 'react-native';
import { type Navigation, type ScreenFor, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { IconButton } from '@/design-system/components/press/IconButton';
import { Title } from '@/design-system/components/text/Title';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { addUserToGameQueue } from './addUserToGameQueue';
import type { Game, Group, Mission } from './operations';
import { describeRewards, isAhead, loadMissions, loadRewards, type Place, stepSeason } from './seasons';

/** The screen for completing a mission, by the mission's type. */
const places: Record<string, ScreenFor> = { PIX: 'PixInitial', CLUBE: 'BenefitsClub' };

/**
 * `game` must be the one at `place` in `groupData`. The title and missions come from `game`, but
 * the arrows are worked out from the other two, so they would disagree otherwise.
 */
interface Props {
  game: Game;
  groupData: Group[];
  place: Place;
  previousSeason(): void;
  nextSeason(): void;
  loadNewGame(): void;
  navigation: Navigation;
}

/**
 * `steps` gathers the callbacks. An arrow is disabled when `stepSeason` finds nothing in its
 * direction, -1 for earlier and 1 for later.
 */
export function Season({ game, groupData, place, navigation, ...steps }: Props) {
  const waits = isAhead(game);
  // Hooks have to run in the same order on every render, so a season still ahead switches the
  // question off with `enabled` instead of returning early.
  const missions = useAnswer(loadMissions, game.codigoJogo, { enabled: !waits });
  // Only the data is taken. If the rewards fail to load, their line merely lacks a description and
  // still opens the rewards screen, and the missions aren't held up.
  const { data: rewards } = useAnswer(loadRewards, game.codigoJogo, { enabled: !waits });
  return (
    <>
      <View style={{ flexDirection: 'row', alignItems: 'center' }}>
        <IconButton
          iconProps={{ name: 'ui-chevron-large-left' }}
          accessibilityLabel="Temporada anterior"
          disabled={!stepSeason(groupData, place, -1)}
          debounceTime={0}
          onPress={steps.previousSeason}
        />
        <Title style={{ flex: 1, textAlign: 'center' }}>{game.nomeJogo}</Title>
        <IconButton
          iconProps={{ name: 'ui-chevron-large-right' }}
          accessibilityLabel="Próxima temporada"
          disabled={!stepSeason(groupData, place, 1)}
          debounceTime={0}
          onPress={steps.nextSeason}
        />
      </View>
      {waits ? (
        <Message
          iconName="flag"
          title="Esta temporada ainda não começou"
          text="Entre na fila, e avisamos você no primeiro dia."
          action={{ label: 'Entrar na fila', onPress: () => void addUserToGameQueue(game.codigoJogo) }}
        />
      ) : (
        <>
          <CardRows>
            <NavigationLine
              label="Recompensas"
              description={rewards && describeRewards(rewards)}
              prefixIconProps={{ name: 'rewards-gift' }}
              onPress={() => navigation.navigate('MissionRewards', { gameId: game.codigoJogo })}
            />
          </CardRows>
          <Loaded
            query={missions}
            what="as missões"
            empty={{
              iconName: 'flag',
              title: 'Nenhuma missão nesta temporada',
              text: 'Novas missões aparecem aqui quando começarem.',
            }}
          >
            {(list) => (
              <CardRows title="Missões">
                {list.map((mission) => (
                  <MissionRow key={mission.codigoMissao} mission={mission} navigation={navigation} />
                ))}
              </CardRows>
            )}
          </Loaded>
        </>
      )}
      {groupData.length > 1 && (
        <Button key={place.activeGroupIndex} label="Ver o outro jogo" kind="transparent" onPress={steps.loadNewGame} />
      )}
    </>
  );
}

/**
 * A row for one mission, which can be pressed only if there is still something to do and a screen
 * to do it on.
 */
function MissionRow({ mission, navigation }: { mission: Mission; navigation: Navigation }) {
  const { nomeMissao, textoTipoMissao, quantidadeFeita: done, quantidadeTotal: total } = mission;
  // Doing more than needed also counts: 6 of 5 shows "Completa", while 2 of 5 shows "2 de 5". A
  // total of 0 is complete from the start.
  const isDone = done >= total;
  // A type without an entry in `places` gives undefined, just like a completed mission, and the
  // row then has no press action. An open mission of type `PIX` leads to `PixInitial`.
  const target = isDone ? undefined : places[textoTipoMissao];
  return (
    <NavigationLine
      label={nomeMissao}
      description={isDone ? 'Completa' : `${done} de ${total}`}
      prefixIconProps={{ name: isDone ? 'ui-success' : 'flag' }}
      onPress={target ? () => void open(screenRecord(target), navigation) : undefined}
    />
  );
}
