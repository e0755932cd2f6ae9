import { type Component, scenes } from '#engine';

interface Battle extends Component {
  _timescale: number;
  updatetimer(): void;
  onHeroUpdate(): void;
  userGuidbeginNextRound(): void;
}

/** The battle of the running scene, if that is one. */
export function findBattle(): Battle | null {
  return scenes.running.find('Game')?.get<Battle>('newBattleLogic') ?? null;
}

/** The battle stands still. */
export function stopBattle(): void {
  const battle = findBattle();
  battle?.stopTimer(battle.updatetimer);
  battle?.stopTimer(battle.onHeroUpdate);
}

export function resumeBattle(): void {
  const battle = findBattle();
  battle?.every(battle._timescale, battle.updatetimer);
  battle?.every(0.1 * battle._timescale, battle.onHeroUpdate);
}
