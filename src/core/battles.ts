import type { TextKey } from '../texts';
import type { Words } from '../texts/section';
import type { BattleResultReply } from './records';

/**
 * What sets one kind of battle apart from all others. Each stands in a file `*.battle.ts` beside the screens that start
 * it, and is found there. These files import no screens: all of them are here from the start.
 */
export interface BattleKind<Reply extends BattleResultReply = BattleResultReply> {
  /** What `setBattleType` is told before such a battle. */
  readonly type: number;
  /** A picture in "Copy"; without one the stage has its own. */
  readonly land?: string;
  readonly title?: TextKey | Words;
  /** The player's name, unless he only looks on. */
  ownName?(): string | undefined;

  /** The first enemy is a boss that many fight: what counts is how much of its health it loses. */
  readonly isBoss?: boolean;
  /** The server tells meanwhile how the others do. This also ends the battle, so a victory has no box. */
  readonly hasReport?: boolean;
  /** On a board of an adventure. */
  readonly isOnBoard?: boolean;
  /** 1 where the player's physical attackers do no damage, 2 where magic ones do none. */
  readonly buffValue?: 1 | 2;

  /** Tells the server how it has ended, and passes on the answer; there is none after a refusal. */
  report(ending: Ending): Promise<Reply | null | undefined>;
  /** Where the report ends it: what the player has done still counts. Nobody waits for the answer. */
  reportQuietly?(ending: Ending): void;
  /** What the next screens are to know. */
  onEnd?(isWin: boolean, reply?: Reply | null): void;
  /** The victory and defeat boxes: those of ranks have more to tell. */
  readonly resultBox?: 'new' | 'rank';
  /** Where the player comes out; without this it is where he came from. */
  leave?(reply?: Reply | null): void;
}

/** How a battle has ended. */
export interface Ending {
  /** 1 for a victory. */
  Result: 0 | 1;
  /** How long it took. */
  seconds: number;
  own: HpEntry[];
  energy: number;
  /** Only where the enemy can be fought again as he was left. */
  enemies?: HpEntry[];
  enemyEnergy?: number;
  /** What a boss has lost. */
  damage: number;
}

/** The whole health left of a unit, 0 for the dead. */
export interface HpEntry {
  Id: number;
  Hp: number;
}

/** All that a file `*.battle.ts` exports are kinds of battles. */
export type BattleFile = Record<string, BattleKind | readonly BattleKind[]>;

const kinds = new Map<number, BattleKind>();

/** Takes the files that `import.meta.glob` found. */
export function addBattles(files: Record<string, BattleFile>): void {
  for (const kind of Object.values(files).flatMap((file) => Object.values(file).flat())) {
    kinds.set(kind.type, kind);
  }
}

export function battleKind(type: number | null): BattleKind | undefined {
  return type === null ? undefined : kinds.get(type);
}
