import { copy, DragonBones, Label, Node, ProgressBar } from '#engine';
import { KovData } from '../core/KovData';
import type { BattleResultReply } from '../core/records';
import { tables } from '../core/tables/tables';
import { AniProgress } from './AniProgress';
import type { CharacterFactoryItem } from './CharacterFactoryItem';

export type FoughtPet = NonNullable<BattleResultReply['pets']>[number];

/** How far a monster has come: its level, and the share of the way to the next one. */
interface Standing {
  level: number;
  share: number;
  isLast: boolean;
}

/** What all the experience that a monster has gathered makes of it. */
function standingOf(experience: number): Standing {
  const rows = Object.values(tables.MonsterUpgradeData).filter((row) => row !== undefined);
  let start = 0;
  for (const { level, exp } of rows) {
    const isLast = level === rows.at(-1)?.level;
    if (isLast || experience < start + exp)
      return { level, share: exp ? (experience - start) / exp : 1, isLast };
    start += exp;
  }
  return { level: 1, share: 0, isLast: false };
}

/**
 * The cell of a monster after a battle. Below it, copied from a template, are "hpProgress" with its health and
 * "expProgress" with its experience, which rises by what it has gained.
 */
export function createGain(pet: FoughtPet, template: Node, factory: CharacterFactoryItem): Node {
  const [before, after] = [standingOf(pet.Exp - pet.UpExp), standingOf(pet.Exp)];
  const entry = { Id: `7${pet.Star}${pet.MonsterId}`, Level: before.level };
  const cell = factory.createItem(entry);
  const bars = copy(template);
  bars.active = true;
  bars.moveTo(0, -55);
  const holder = new Node();
  holder.resize(81, 81);
  holder.add(cell);
  holder.add(bars);

  const experience = bars.at('expProgress', ProgressBar);
  const rising = bars.at('expProgress/expAddProgress', AniProgress);
  bars.at('hpProgress', ProgressBar).progress = pet.CurHp / pet.Hp;
  bars.at('expProgress/label', Label).text = pet.UpExp;
  experience.progress = before.share;
  rising.node.need(ProgressBar).progress = before.share;
  rising.play(before.share, after.share, after.level - before.level);
  rising.onChargeEnd = () => {
    entry.Level += 1;
    cell.updateItem(entry);
    experience.progress = after.isLast ? 1 : 0;
    flash(experience.node, 'allBones/lvUpbarTX', 'exp_shengji').speed = 2;
  };
  rising.onAniEnd = () => {
    if (after.level > before.level) flash(holder, 'allBones/monsterLevUp', 'shengji').node.scale = 0.8;
  };
  return holder;
}

/** Plays an effect over a node, and takes it away again. */
function flash(node: Node, folder: string, animation: string): DragonBones {
  const effect = new Node();
  node.add(effect);
  const display = effect.attach(DragonBones);
  KovData._set_loader_dragonBones_listen(display, folder, animation, () => effect.destroy());
  return display;
}
