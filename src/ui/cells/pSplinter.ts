import { Component, type Label, type Node, type ProgressBar, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { DebrisRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { showPicture } from './refill';

/** Fragments that a friend asks for. They are told by the monster or by their own item id. */
export interface FragmentRequest {
  MonsterId?: number;
  DebrisId?: number;
  Pro: number;
  Count: number;
  NeedCount: number;
  /** The monster's name, which is written here. */
  name?: string;
}

type Fragments = DebrisRecord | FragmentRequest;

/** Item ids of fragments are this and the monster's id. */
const FRAGMENTS = 800000;

/** The fragments of a monster, and how many are needed. */
export class pSplinter extends Component {
  header!: Sprite;
  boxSp!: Sprite;
  /** The frames by rarity. */
  boxSpriteFrame: string[] = [];
  /** Tells whether there are enough. */
  statSp!: Sprite;
  /** Not enough, and enough. */
  statSpriteFrame: string[] = [];
  statSpLabel!: Node;
  gradeProgressBar!: ProgressBar;
  progressLabel!: Label;

  private content: Fragments | null = null;

  /** Fragments of the player's own. */
  initItem(fragments: DebrisRecord): void {
    this.show(fragments, `jy/monster_jy_head${fragments.MonsterId}`);
    this.statSp.node.active = true;
    this.statSp.image = this.statSpriteFrame[fragments.IsHec ? 1 : 0] ?? '';
    this.statSpLabel.active = fragments.IsHec;
  }

  initSpItems(request: FragmentRequest): void {
    const id = request.DebrisId ? request.DebrisId - FRAGMENTS : (request.MonsterId ?? 0);
    const row = tables.MonsterData[id];
    request.name = row && CommonData.set_lg_func(row.NameId);
    this.show(request, `head/monster_head${id}`);
  }

  /** What it shows. */
  get_type(): Fragments | null {
    return this.content;
  }

  private show(fragments: Fragments, picture: string): void {
    const { Pro, Count, NeedCount } = fragments;
    this.content = fragments;
    this.boxSp.image = this.boxSpriteFrame[Pro] ?? '';
    showPicture(this.header, picture);
    this.progressLabel.text = `${Count}/${NeedCount}`;
    this.gradeProgressBar.progress = Count / NeedCount;
  }
}
