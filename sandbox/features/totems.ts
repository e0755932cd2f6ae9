import type { PetRecord, TotemRecord } from '../../src/core/records';
import { table } from '../rows';
import type { Player, State } from '../state';

declare module '../state' {
  interface Player {
    totems: TotemRecord[];
  }
}

export function newPlayer(): Pick<Player, 'totems'> {
  return { totems: [] };
}

/** The main attribute of a totem by the place that it fits: attack, both defences, health, critical hits, haste. */
const mainAttributes = [1, 3, 5, 7, 11, 18];

export function addTotem(state: State, player: Player, TotemId: number): TotemRecord {
  const place = table('TotemData')[TotemId]?.location ?? 1;
  const quality = table('TotemData')[TotemId]?.start ?? 1;
  const totem = {
    Id: ++state.lastId,
    TotemId,
    MonsterId: 0,
    Level: 1,
    Exp: 0,
    CurExp: 0,
    Item_FU: [{ TypeId: mainAttributes[place - 1]!, Value: 40 * quality, IsZhu: 1 }],
  };
  player.totems.push(totem);
  return totem;
}

/** Some of every set. The first monsters of the tribe wear one whole set, and two halves. */
export function equip(state: State, player: Player): void {
  for (const { Id, type, start } of Object.values(table('TotemData')).flatMap((row) => row ?? [])) {
    if (start === 3 || type > 90) addTotem(state, player, Id);
  }
  const [first, second] = player.monsters.items;
  for (const totem of player.totems.slice(0, 6)) if (first) wear(first, totem);
  for (const totem of player.totems.slice(9, 15)) if (second) wear(second, totem);
}

function wear(pet: PetRecord, totem: TotemRecord): void {
  const place = table('TotemData')[totem.TotemId]?.location ?? 1;
  pet.TotenList[place - 1] = totem.Id;
  totem.MonsterId = pet.Id;
}

/** The kinds of the totems that a monster wears. */
export function kindsOf({ totems }: Player, { TotenList }: PetRecord): number[] {
  return totems.filter(({ Id }) => TotenList.includes(Id)).map(({ TotemId }) => TotemId);
}
