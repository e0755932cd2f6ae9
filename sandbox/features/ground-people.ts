import { isSameTile } from '../../src/engine/tiles/hexes';
import { type GarrisonMember, Side, Thing, type WarMapItem } from '../../src/legion/ground/records';
import type { GameHandlers, PlayerCall } from '../handlers';
import { findPlayer } from '../players';
import { Refusal, wordsIn } from '../protocol';
import { campAt } from './ground-camps';
import { fullPower, warMonsters, warPower } from './ground-health';
import { findSite, groundOf, playersOn } from './ground-land';
import { holdWalker } from './ground-walkers';
import { moveTo, nearThing, thingAt } from './grounds';
import { type Legion, legionWith } from './memberships';
import { defendersOf, defensivePower, personRecord } from './people';

/* Players, neighbours and camps on the war map: to look at, and to join. */

export const game: GameHandlers = {
  /** Who is in a camp, or how somebody is. He stays for a while to hear what the player wants. */
  2191: (call) => {
    const { fields } = call;
    const thing = thingAt(call, fields.number('X'), fields.number('Y'));
    if (thing?.Type !== Thing.camp && thing?.Type !== Thing.player) throw new Refusal('他已经走开了');
    if (thing.Type === Thing.player) holdWalker(call, thing.TypeId);
    const legion = legionAt(call, thing);
    const Items = peopleAt(call, thing).map((id) => memberRecord(call, id));
    return {
      Num: Items.length,
      CE: Items.reduce((sum, { CE }) => sum + CE, 0),
      AbbName: thing.AbbName,
      GroupName: legion ? wordsIn(call.language, legion.name) : '',
      Items,
    };
  },

  /** Joins a camp, or makes one with those who stand on a tile. */
  2192: (call) => {
    const { state, player, fields } = call;
    const tile = { x: fields.number('X'), y: fields.number('Y') };
    const isInside = isSameTile(player.journey, tile) && thingAt(call, tile.x, tile.y)?.Type === Thing.camp;
    if (isInside) throw new Refusal('您已经在营地里了');
    const thing = nearThing(call, Thing.camp, Thing.player);
    if (thing.State === Side.enemy) throw new Refusal('那里是敌人的地盘');
    holdWalker(call, thing.TypeId);
    moveTo(player, tile);
    // Those whose host has left are his guests now.
    for (const guest of playersOn(state, groundOf(player), tile)) {
      guest.journey.camp = guest.id === thing.TypeId ? null : thing.TypeId;
    }
    return null;
  },
};

/** All who are in a camp, or stand on a tile. The last one speaks for them. */
export function peopleAt(call: PlayerCall, { X: x, Y: y, TypeId: host }: WarMapItem): number[] {
  const players = playersOn(call.state, groundOf(call.player), { x, y }).map(({ id }) => id);
  const site = findSite(call, { x, y });
  return site ? [...players, ...campAt(call, site).garrison] : [...players.filter((id) => id !== host), host];
}

/** The legion whose camp it is, or that of its host. */
function legionAt(call: PlayerCall, { X: x, Y: y, TypeId }: WarMapItem): Legion | undefined {
  const site = findSite(call, { x, y });
  return site ? campAt(call, site).legion : legionWith(call, TypeId);
}

/** How strong somebody is where he is attacked. Wounds count. */
export function powerOf(call: PlayerCall, id: number): number {
  const player = findPlayer(call.state, id);
  return player ? warPower(player, 'garrison') : defensivePower(call, id);
}

function memberRecord(call: PlayerCall, id: number): GarrisonMember {
  const { Name, Level, AbbName, HeadId, HeadPic } = personRecord(call, id);
  const player = findPlayer(call.state, id);
  const MonsterItems = monstersOf(call, id);
  const sum = (field: 'CurHp' | 'Hp') => MonsterItems.reduce((all, monster) => all + monster[field], 0);
  return {
    Name,
    Level,
    CE: player ? fullPower(player) : defensivePower(call, id),
    AbbName,
    CurHp: sum('CurHp'),
    Hp: sum('Hp'),
    HeadId,
    HeadPic,
    MonsterItems,
  };
}

/** The monsters that fight for somebody here. Neighbours heal at once. */
export function monstersOf(call: PlayerCall, id: number): GarrisonMember['MonsterItems'] {
  const player = findPlayer(call.state, id);
  if (player) return warMonsters(player);
  const units = defendersOf(call, id);
  return personRecord(call, id).pets!.map((pet) => {
    const Hp = units.find(({ MonsterId }) => MonsterId === pet.MonsterId)?.Hp ?? 1;
    return { ...pet, CurHp: Hp, Hp };
  });
}
