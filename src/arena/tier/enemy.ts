import { type Button, Component, type Label } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import type { headerSp } from '../../ui/cells/headerSp';
import type { ArenaRival } from './records';

/** Seconds until a rival can be challenged again. */
const PAUSE = 3;

/** The card of a rival. */
export class enemy extends Component {
  headerSp!: headerSp;
  userName!: Label;
  zhandouli!: Label;
  point!: Label;
  lev!: Label;
  beat!: Button;

  /** What the arena does with whom the player wants to fight. */
  challenge: (rival: ArenaRival) => void = () => {};

  private rival!: ArenaRival;

  /** There may be fewer rivals than cards. */
  init(rival: ArenaRival | undefined): void {
    this.node.active = rival !== undefined;
    if (!rival) return;
    this.rival = rival;
    this.headerSp.initPhoto(rival);
    this.userName.text = rival.Name;
    this.zhandouli.text = rival.RivalCE;
    this.point.text = rival.Point;
    this.lev.text = `Lv.${rival.Level}`;
  }

  goto_Fight_Btn(): void {
    AudioMng.running.playButton();
    this.beat.interactable = false;
    this.after(PAUSE, this.unlock);
    this.challenge(this.rival);
  }

  private unlock(): void {
    this.beat.interactable = true;
  }
}
