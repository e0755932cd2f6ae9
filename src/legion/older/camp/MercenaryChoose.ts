import type { Node } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import { ListLayer } from '../../../ui/lists/ListLayer';
import { catchUp } from '../catch-up';
import type { Candidate, MercenaryChoice } from '../records';
import { sortCandidates } from './candidates';
import type { MercenaryYD } from './MercenaryYD';
import { xzYBcell } from './xzYBcell';

/** The player chooses the monster that he hires out next. */
export class MercenaryChoose extends ListLayer<Candidate> {
  camp!: MercenaryYD;
  /** Says that every monster is busy. */
  empty!: Node;

  /** The monster that is marked; 0 for none. */
  chosen = 0;
  private readonly hiring = new OneAtATime();

  /** Monsters have come and gone since it showed last. */
  override onEnable(): void {
    this.chosen = 0;
    this.empty.active = false;
    this.reloadData([], true);
    this.ask();
  }

  override getAllList(candidates: readonly Candidate[]): readonly Candidate[] {
    return sortCandidates(candidates, CommonData._isNeedGuid);
  }

  /** Marks a monster, or takes that back. */
  click_thisMonster_func(id: number): void {
    this.chosen = this.chosen === id ? 0 : id;
    for (const row of this.allItems) row.need(xzYBcell).mark(this.chosen);
  }

  click_setMonsterOk_func(): void {
    AudioMng.running.playButton();
    const { chosen } = this;
    if (chosen === 0) {
      this.onClose();
      return;
    }
    this.hiring.run(async () => {
      const { ErrorCode } = await Scut.ask({ ActionId: 2139, Id: chosen });
      if (!this.exists) return;
      if (ErrorCode === 0) this.close_choose_scene();
      else if (this.node.active) {
        this.ask();
        catchUp(this);
      }
    });
  }

  /** The camp takes its place again. */
  override onClose(): void {
    super.onClose();
    this.camp.node.active = true;
  }

  /** The player may have left before his monster was taken in. */
  private close_choose_scene(): void {
    if (this.node.active) this.onClose();
    if (this.camp.node.active) this.camp.refresh();
  }

  private ask(): void {
    Scut.send({ ActionId: 2140 }, (reply) => {
      if (!this.exists) return;
      const { Item } = reply as MercenaryChoice;
      this.empty.active = Item.length === 0;
      if (!Item.some(({ Id }) => Id === this.chosen)) this.chosen = 0;
      this.setAllMonster(Item);
    });
  }
}
