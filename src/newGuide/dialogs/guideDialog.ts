import {
  animate,
  Component,
  forever,
  type Label,
  type Node,
  type ScrollView,
  type Spine,
  type Sprite,
  stopMotions,
  to,
} from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { readList, tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import type { Words } from '../../texts/section';
import { aniTyper } from '../../ui/effects/aniTyper';
import type { GuideDialogLine } from '../records';

/** The `role` of the player. */
const PLAYER = 0;

interface Speaker {
  name: Words;
  skeleton: string;
  scaleX: number;
  scaleY: number;
}

/** Who else speaks, by the `role` of their lines. */
const speakers: Readonly<Record<number, Speaker>> = {
  1: { name: ['T', 'T', 'T'], skeleton: 'Spine/dafanpai/dafanpai', scaleX: 1, scaleY: 1 },
  2: {
    name: ['阿尔法博士', '阿爾法博士', 'Dr. Alpha'],
    skeleton: 'Spine/boshi/boshi',
    scaleX: -0.8,
    scaleY: 0.8,
  },
};

const FADE = 0.5;

/** A text that is higher than this scrolls on while it is typed. */
const VIEW_HEIGHT = 80;

/** The player and somebody else talk, line by line. A tap finishes a line, the next one leads on. */
export class guideDialog extends Component {
  npcSpSk!: Spine;
  playerSpSk!: Spine;
  /** A veil between the one who speaks and the one who listens. */
  blackSp!: Node;
  /** Each name lies in a box. */
  playerNameLabel!: Label;
  npcNameLabel!: Label;
  talkLabel!: Label;
  /** Blinks to invite a tap. */
  triangleSp!: Node;
  dialogBg!: Sprite;
  wordSv!: ScrollView;
  talkBox!: Node;
  chatLayer!: Node;

  protected _dialogArray: number[] = [];
  private _dialogIndex = 0;
  private onDialogEnd: (() => void) | null = null;

  override onLoad(): void {
    this.node.on('touchEnd', this.updateDialogStep, this);
    this.typer._onTyping = () => this.after(0.01, this.followText);
    animate(this.triangleSp, forever(to(FADE, { opacity: 255 }), to(FADE, { opacity: 0 })));
  }

  /** Gets the JSON list of the lines. Settles when the last one was read. */
  open(dialogs: string): Promise<void> {
    this._dialogArray = readList<number>(dialogs);
    this._dialogIndex = 0;
    this.node.active = true;
    const player = CommonData.getPlayerInfo();
    this.playerNameLabel.text = player?.NickName ?? '';
    KovData._set_player_model(player ?? { AdvenId: 1 }, this.playerSpSk);
    this.initDialog();
    this.fade(0, 255);
    return new Promise((end) => {
      this.onDialogEnd = end;
    });
  }

  private initDialog(): void {
    const line = tables.UserGuidDialogData[this._dialogArray[this._dialogIndex] ?? 0];
    if (!line) return;
    this.switchMask(line.role === PLAYER);
    this.playSpSkAni(line);
    this.typer.play(this.matchPlayerFiled(CommonData.set_lg_func(line.DialogId)));
    this.dialogBg.node.active = line.talkBg !== '';
    if (line.talkBg) KovData._set_loader_photo(this.dialogBg, `talkBg/${line.talkBg}`);
  }

  /** Who speaks stands before the veil, and only his name shows. */
  private switchMask(isPlayer: boolean): void {
    const figures = [this.npcSpSk.node, this.playerSpSk.node];
    const [listener, speaker] = isPlayer ? figures : figures.reverse();
    for (const node of [listener, this.blackSp, speaker]) if (node) node.index = Number.POSITIVE_INFINITY;
    this.playerNameLabel.node.parent!.active = isPlayer;
    this.npcNameLabel.node.parent!.active = !isPlayer;
  }

  private playSpSkAni({ role, action }: GuideDialogLine): void {
    const speaker = speakers[role];
    const figure = role === PLAYER ? this.playerSpSk : this.npcSpSk;
    if (speaker) {
      KovData._set_loader_spineBone(figure, speaker.skeleton, 'idle', false);
      this.npcNameLabel.text = phrase(speaker.name);
      figure.node.scaleX = speaker.scaleX;
      figure.node.scaleY = speaker.scaleY;
    }
    if (speaker || role === PLAYER) figure.play(action);
  }

  /** Puts what the player record says in place of the names of its fields: "{NickName}". */
  private matchPlayerFiled(text: string): string {
    const player = CommonData.getPlayerInfo() ?? {};
    return text.replace(/\{(\w+)\}/g, (place, field) => String(Reflect.get(player, field) ?? place));
  }

  private followText(): void {
    if (this.talkLabel.node.height > VIEW_HEIGHT) this.wordSv.scrollToBottom();
  }

  private updateDialogStep(): void {
    if (this.typer.isTyping) {
      this.typer.endTyping();
      return;
    }
    if (this._dialogIndex + 1 < this._dialogArray.length) {
      this._dialogIndex += 1;
      this.initDialog();
    } else this.endLines();
  }

  /** The player has read the last line. */
  protected endLines(): void {
    this.endDialog();
  }

  protected async endDialog(): Promise<void> {
    const end = this.onDialogEnd;
    // A second tap while it fades.
    if (!end) return;
    this.onDialogEnd = null;
    await this.fadeOut();
    end();
  }

  protected async fadeOut(): Promise<void> {
    await this.fade(255, 0);
    this.node.active = false;
  }

  private async fade(from: number, opacity: number): Promise<void> {
    const parts = [this.chatLayer, this.talkBox, this.dialogBg.node];
    const fading = parts.map((part) => {
      stopMotions(part);
      part.opacity = from;
      return animate(part, to(FADE, { opacity }));
    });
    await fading[0];
  }

  protected get typer(): aniTyper {
    return this.talkLabel.node.need(aniTyper);
  }
}
