import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { give } from './goods';
import { battleUnit, newMonster } from './monsters';
import { hasRole } from './person';

/** The developers' console, for worlds with the developer option only. */
export const game: GameHandlers = {
  /** "give 10001 500" gives goods; "fight 10035,10036" starts a battle against these monsters. */
  1000: (call) => {
    demandDeveloper(call);
    const { state, player } = call;
    const [command, first = '', second = ''] = call.fields.text('Cmd').split(' ');
    if (command === 'give' && Number(first) && Number(second)) {
      give(state, player, [{ Id: Number(first), Count: Number(second) }]);
      return {};
    }
    if (command === 'fight' && first) {
      const enemies = first.split(',').map((id, index) => newMonster(-1 - index, Number(id), 1));
      return {
        IsBattle: true,
        Items: player.monsters.items.slice(0, 5).map(battleUnit),
        RoundItems: [{ Items: enemies.map(battleUnit) }],
      };
    }
    throw new Refusal('give <物品> <数量>, fight <怪兽>,<怪兽>');
  },

  /** Goes on as another player. */
  1001: (call) => {
    demandDeveloper(call);
    const other = call.state.players.find((player) => player.id === call.fields.number('UserId'));
    if (!other || !hasRole(other)) throw new Refusal('玩家不存在');
    return call.sessions.game.start(other.id);
  },
};

function demandDeveloper({ developer }: PlayerCall): void {
  if (!developer) throw new Refusal('没有权限');
}
