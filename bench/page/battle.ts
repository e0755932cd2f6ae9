import type { newBattleLogic } from '../../src/battle/newBattleLogic';
import { CommonData } from '../../src/core/CommonData';
import type { BattleData } from '../../src/core/records';
import { scenes } from '../../src/engine/tree/scenes';
import { during, measureFrames, until } from './frames';

/** Milliseconds of work for a frame of a battle at double speed. The game runs already. */
export async function measureBattle(battle: BattleData): Promise<number> {
  CommonData.setBattleType(9998);
  CommonData.setBattleData(battle);
  CommonData.setBattleSpeed(0.5);
  await during(scenes.load('NewBattle'));
  await until(() => scenes.running.name === 'NewBattle');
  const logic = scenes.running.at('Game').need<newBattleLogic>('newBattleLogic');
  await until(() => logic._timecount > 0);
  await measureFrames();
  return measureFrames();
}
