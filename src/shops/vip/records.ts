import type { TextId } from '../../core/tables/rows';

declare module '../../core/tables/rows' {
  interface Tables {
    VIPLevelData: VipLevelRow;
    VIPInfoData: PrivilegeRow;
  }
}

export interface VipLevelRow {
  /** The VIP level. */
  rowid: number;
  /** The experience that leads here from the level below. */
  value: number;
  /** JSON: a list of `Privilege`. */
  infolist: string;
  /** JSON: the goods that come with the level. */
  getgoods: string;
}

export interface Privilege {
  /** Row of `VIPInfoData`. */
  privilege: number;
  value: number;
  /** 1: the level below does not have it. */
  isnew: number;
}

export interface PrivilegeRow {
  rowid: number;
  NameId: TextId;
  /** How its number is shown: not at all, plain, or in percent. */
  value: number;
  /** What it counts: 0 nothing, 2 minutes, else times. */
  value2: number;
}
