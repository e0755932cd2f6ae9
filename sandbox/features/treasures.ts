import type { TreasureReply } from '../../src/core/records';
import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import type { Player } from '../state';
import { adventurers, heal } from './board';
import { pay, takeItems } from './goods';
import { playerRecord } from './person';

/** What is in the treasure box of the adventure. */
interface Treasure {
  /** Diamonds, for those who have none. */
  price: number;
  /** How much health it gives back to one monster: to a fallen one, or to one that stands. */
  revives?: number;
  heals?: number;
  /** By how many percents it strengthens the team for the next battles. */
  blessing?: number;
}

const treasures: Record<number, Treasure> = {
  900001: { price: 30, revives: 0.5 },
  900002: { price: 20, blessing: 20 },
  900003: { price: 15, heals: 0.3 },
  900004: { price: 20, blessing: 20 },
  900005: { price: 25, blessing: 15 },
};

const battles = 3;

export const game: GameHandlers = {
  /** What the player has of them. */
  2131: ({ player, time }) => treasureBox(player, time),

  /** Uses the treasure `Id`, on the monster `MIds` if it is for one. Who has none buys one. */
  2132: ({ fields, player, time }) => {
    const id = fields.number('Id');
    const treasure = treasureOf(id);
    const target = fields.number('MIds', 0);
    const share = treasure.revives ?? treasure.heals;
    if (share && !targets(player, treasure).some(({ Id }) => Id === target))
      throw new Refusal('这只怪兽用不上');
    if (countOf(player, id) > 0) takeItems(player, [{ Id: id, Count: 1 }]);
    else pay(player, { Money: treasure.price });
    if (share) heal(player, target, share);
    else player.board.buffs.push({ Id: id, Level: treasure.blessing ?? 0, Count: battles });
    return treasureBox(player, time);
  },

  /** Whom the treasure `Id` can help. */
  2133: ({ fields, player }) => {
    const ToolId = fields.number('Id');
    const treasure = treasureOf(ToolId);
    const Items = targets(player, treasure);
    if (Items.length === 0) throw new Refusal(treasure.revives ? '没有倒下的怪兽' : '怪兽们都很健康');
    return { ToolId, Items, LeftCount: countOf(player, ToolId), Price: treasure.price };
  },
};

function treasureOf(id: number): Treasure {
  const treasure = treasures[id];
  if (!treasure) throw new Refusal('百宝箱里没有这个道具');
  return treasure;
}

function treasureBox(player: Player, time: number): TreasureReply {
  const GetGoods = player.bag.items.filter(({ Id }) => treasures[Id]);
  return { Player: playerRecord(player, time), GetGoods };
}

function countOf({ bag }: Player, id: number): number {
  return bag.items.find(({ Id }) => Id === id)?.Count ?? 0;
}

function targets(player: Player, { revives }: Treasure) {
  return adventurers(player).filter(({ CurHp, Hp }) => (revives ? CurHp === 0 : CurHp > 0 && CurHp < Hp));
}
