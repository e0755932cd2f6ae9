import {
  animate,
  Component,
  DragonBones,
  type Label,
  type Node,
  type Point,
  type Sprite,
  scenes,
  to,
} from '#engine';
import { CommonData } from '../../core/CommonData';
import { Rarity } from '../../core/tables/rows';
import { tables } from '../../core/tables/tables';
import { showPicture } from '../../ui/cells/refill';

/** The monster draw, as far as its radar tells it of luck. */
interface Draw extends Component {
  set_luck(luck: number): void;
}

/** So many finds without the rarest one bring it. */
const FULL_LUCK = 50;
/** How fast the clover flies, in units a second. */
const PACE = 500;

/** What a radar has found: a player, or a monster. */
export class fight<Found = unknown> extends Component {
  /** By a monster's rarity. */
  frames: string[] = [];
  header!: Sprite;
  sp!: Sprite;
  label!: Label;
  /** A clover that flies to the counter of luck. */
  clover!: Node;

  private found!: Found;

  /** A player is told by his name alone. */
  setName(name: string): void {
    this.label.text = name;
  }

  _init(monsterId: number): void {
    const row = tables.MonsterData[monsterId];
    showPicture(this.sp, row && `head/monster_head${monsterId}`);
    this.header.image = this.frames[row?.pro ?? 0] ?? '';
    this.label.text = row ? CommonData.set_lg_func(row.NameId) : '';
  }

  set_type(found: Found): void {
    this.found = found;
  }

  get_type(): Found {
    return this.found;
  }

  /** Lets luck grow, or begin anew when the rarest kind was found. */
  async shouji(target: Point, distance: number, rarity: number): Promise<void> {
    const { clover } = this;
    clover.active = true;
    clover.need(DragonBones).play('shouji');
    await animate(clover, to(distance / PACE, target));
    clover.active = false;
    const luck = CommonData._luckCount + 1;
    const isFull = luck >= FULL_LUCK || rarity === Rarity.ssr;
    if (isFull) hide('Canvas/radar/Sprite_Leida3/leida3');
    this.tellLuck(isFull ? 0 : luck);
  }

  private tellLuck(luck: number): void {
    CommonData._luckCount = luck;
    scenes.running.find('Canvas')?.get<Draw>('cMosterScene')?.set_luck(luck);
  }
}

function hide(path: string): void {
  const node = scenes.running.find(path);
  if (node) node.active = false;
}
