import type { TreasureReply } from '../../src/core/records';
import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { table } from '../rows';
import type { Player } from '../state';
import { adventurers, heal } from './board';
import { pay, takeItems } from './goods';
import { playerRecord } from './person';
import { bossLobby, bossReport, fightBoss } from './world-boss';

/** How much health an item gives back to one monster: to a fallen one, or to one that stands. */
interface Cure {
  revives?: number;
  heals?: number;
}

/** The others strengthen the team for the next battles. */
const cures: Record<number, Cure> = { 900001: { revives: 0.5 }, 900003: { heals: 0.3 } };

const battles = 3;

export const game: GameHandlers = {
  /** What the player has of them. The world boss is fought with `MIds`, and his lobby and report have no fields. */
  2131: (call) => (call.fields.has('MIds') ? fightBoss(call) : treasureBox(call.player, call.time)),

  /** Uses the treasure `Id`, on the monster `MIds` if it is for one. Who has none buys one. */
  2132: (call) => {
    const { fields, player, time } = call;
    if (!fields.has('Id')) return bossLobby(call);
    const id = fields.number('Id');
    const price = priceOf(id);
    const cure = cures[id];
    const target = fields.number('MIds', 0);
    if (cure && !targets(player, cure).some(({ Id }) => Id === target)) throw new Refusal('这只怪兽用不上');
    if (countOf(player, id) > 0) takeItems(player, [{ Id: id, Count: 1 }]);
    else pay(player, { Money: price });
    if (cure) heal(player, target, cure.revives ?? cure.heals ?? 0);
    else player.board.buffs.push({ Id: id, Level: table('PropsItemsData')[id]!.value1, Count: battles });
    return treasureBox(player, time);
  },

  /** Whom the treasure `Id` can help. */
  2133: (call) => {
    const { fields, player } = call;
    if (!fields.has('Id')) return bossReport(call);
    const ToolId = fields.number('Id');
    const Price = priceOf(ToolId);
    const cure = cures[ToolId];
    if (!cure) throw new Refusal('这个道具对整支队伍有效');
    const Items = targets(player, cure);
    if (Items.length === 0) throw new Refusal(cure.revives ? '没有倒下的怪兽' : '怪兽们都很健康');
    return { ToolId, Items, LeftCount: countOf(player, ToolId), Price };
  },
};

/** Diamonds, for those who have none. */
function priceOf(id: number): number {
  const row = table('copyTresureData')[id];
  if (!row) throw new Refusal('百宝箱里没有这个道具');
  return row.price;
}

function treasureBox(player: Player, time: number): TreasureReply {
  const GetGoods = player.bag.items.filter(({ Id }) => table('copyTresureData')[Id]);
  return { Player: playerRecord(player, time), GetGoods };
}

function countOf({ bag }: Player, id: number): number {
  return bag.items.find(({ Id }) => Id === id)?.Count ?? 0;
}

function targets(player: Player, { revives }: Cure) {
  return adventurers(player).filter(({ CurHp, Hp }) => (revives ? CurHp === 0 : CurHp > 0 && CurHp < Hp));
}
