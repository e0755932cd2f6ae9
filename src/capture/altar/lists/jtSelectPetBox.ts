import type { Label, Node, ScrollView } from '#engine';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { phrase } from '../../../texts/phrases';
import { BoxLayer } from '../../../ui/boxes/BoxLayer';
import { BoxRow } from '../../../ui/lists/BoxRow';
import { LongList } from '../../../ui/lists/LongList';
import type { AltarMonsterRecord, OfferingRecord } from '../records';

/** What the box can list: monsters for a free seat, offerings, and monsters where they pray. */
export const Choice = { monster: 1, offering: 2, prayer: 3 } as const;

type Entries = readonly AltarMonsterRecord[] | readonly OfferingRecord[];

/** Monsters or offerings, one of which the player chooses. */
export class jtSelectPetBox extends BoxLayer {
  // See `ListSettings`.
  spawnCount = 6;
  spacing = 10;
  bufferZone = 400;
  scrollView!: ScrollView;
  /** What the rows are copies of. */
  petJT!: Node;
  artifactJT!: Node;
  /** Says that there is nothing. */
  lpbContent!: Label;

  private entries: Entries = [];
  private kind: number = Choice.monster;
  private monsters: LongList | null = null;
  private offerings: LongList | null = null;
  /** Those from the list that shows. */
  private choices = new OneAtATime();

  /** Opens the box with other entries. */
  initData(entries: Entries, kind: number): void {
    this.show();
    this.choices = new OneAtATime();
    this.entries = entries;
    this.kind = kind;
    this.lpbContent.text = entries.length > 0 ? '' : phrase('RobParkingScene.ts1');
    this.monsters ??= this.listOf(this.petJT);
    this.offerings ??= this.listOf(this.artifactJT);
    const isOffering = kind === Choice.offering;
    (isOffering ? this.monsters : this.offerings).clear();
    this.scrollView.scrollToTop();
    (isOffering ? this.offerings : this.monsters).show(entries.length);
  }

  get_select_type(): number {
    return this.kind;
  }

  /**
   * Carries out what the player has chosen, and closes the box when there is an answer. Until then, and once the box is on
   * its way out, nothing else counts.
   */
  choose(action: () => Promise<void>): void {
    if (this.isLeaving) return;
    const { choices } = this;
    choices.run(async () => {
      await action();
      // The player may have closed the box meanwhile, and opened another list.
      if (this.exists && choices === this.choices) await this.close_box();
    });
  }

  /** Settles when it has gone. */
  close_box(): Promise<void> {
    return this.leave();
  }

  private listOf(template: Node): LongList {
    return new LongList(this, template, (row, index) => {
      row.need<BoxRow<Entries[number]>>(BoxRow).updataItem(index, this.entries[index]!);
    });
  }
}
