import { copy, DragonBones, Label, Node, ProgressBar } from '#engine';
import { KovData } from '../../core/KovData';
import type { FoughtPet } from '../../core/records';
import { monsterItem } from '../../core/tables/ids';
import type { CharacterFactoryItem } from '../cells/CharacterFactoryItem';
import { AniProgress } from '../effects/AniProgress';
import { shareOf, standingOf } from './monster-growth';

/**
 * The cell of a monster after a battle. Below it, copied from a template, are "hpProgress" with its health and
 * "expProgress" with its experience, which rises by what it has gained.
 */
export function createGain(pet: FoughtPet, template: Node, factory: CharacterFactoryItem): Node {
  const [before, after] = [standingOf(pet.Exp - pet.UpExp), standingOf(pet.Exp)];
  const entry = { Id: monsterItem(pet.MonsterId, pet.Star), Level: before.level };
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
  experience.progress = shareOf(before);
  rising.node.need(ProgressBar).progress = shareOf(before);
  rising.play(shareOf(before), shareOf(after), after.level - before.level);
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
