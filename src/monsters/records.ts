import type { PetRecord, PlayerRecord, RewardEntry, TotemRecord } from '../core/records';

declare module '../core/records' {
  interface GameReplies {
    /** A monster has eaten others of its kind. */
    2004: GameReplies[2003] & GoodsReply;
    /** A totem was put on, taken off, made stronger. */
    2035: TotemReply;
    2036: TotemReply;
    2041: TotemReply & { Player?: PlayerRecord };
    2040: Pick<TotemReply, 'ItemZhu'>;
    /** Fragments have become monsters. */
    2072: { Player: PlayerRecord; DebrisItems: DebrisRecord[] } & GoodsReply;
    /** A skill has learned from books; the first item is its monster. Nothing where the player has made a wish. */
    2087: { Player: PlayerRecord; Items: PetRecord[]; SkillBookItems: GoodsEntry[] } | null;
    2163: { Player: PlayerRecord; DebrisItems: DebrisRecord[]; IsHecDb: boolean };
    /** Monsters were sold. */
    2166: { Player: PlayerRecord; Items: PetRecord[] };
    2172: null;
    2212: StatSheet;
  }
}

/** A node of the path of evolution has risen; `MItems` is empty unless monsters were eaten. */
export interface RisenReply {
  Player: PlayerRecord;
  CE: number;
  MItems: PetRecord[];
}

/** A monster has evolved; `MonsterId` is 0 when it looks as before. */
export interface EvolvedReply {
  CE: number;
  MonsterId: number;
  MItems: PetRecord[];
}

interface TotemReply {
  /** The monster that it is about, alone. */
  PetItems: PetRecord[];
  /** All totems. */
  ItemZhu: TotemRecord[];
}

/** What was won, in either spelling: servers use both, and may leave the other one empty. */
export interface GoodsReply {
  getGoods?: RewardEntry[];
  GetGoods?: RewardEntry[];
}

export function goodsOf({ getGoods, GetGoods }: GoodsReply): RewardEntry[] {
  return getGoods?.length ? getGoods : (GetGoods ?? []);
}

/** What every record of a monster tells. */
type Portrait = Pick<
  PetRecord,
  | 'MonsterId'
  | 'CE'
  | 'Level'
  | 'Star'
  | 'Skill1Id'
  | 'Skill2Id'
  | 'Skill3Id'
  | 'Hp'
  | 'FAttack'
  | 'MAttack'
  | 'FDef'
  | 'MDef'
  | 'AttackHeighType'
>;

/** All that a monster can do, its totems included. */
export interface StatSheet extends Portrait {
  /** In ten-thousandths. */
  Crit: number;
  Breakarmor: number;
  Penetration: number;
  Overspeed: number;
  Tenacity: number;
  Block: number;
  Miss: number;
  Hit: number;
  /** In thousandths. */
  Critdamage: number;
  /** As they are shown: lifesteal, load, and seconds between attacks. */
  Suckblood: number;
  FuZhong: number;
  AttackSpeed: number;
  /** The kinds of the totems that it wears, not their own ids. */
  TotenList: number[];
}

/** A monster as it may be one day, for somebody who does not have it. */
export interface PreviewRecord extends Portrait {
  /** As of a `PetRecord`, or texts to be shown as they are. */
  AddValueList: (number | string)[];
  /** Fragments owned and needed; -1 where they don't matter. */
  chipCount: number;
  chipTotal: number;
  /** How many the player has. */
  haveItem: number;
}
