import {
  Component,
  clock,
  contains,
  type DragonBones,
  type Label,
  type Node,
  type Sprite,
  scenes,
  type Touch,
  touchKinds,
} from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import { tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { GuidStepCommon } from './GuidStepCommon';

declare module '../../core/records' {
  interface GameReplies {
    /** The home of somebody who has left the tutorial. */
    2152: null;
  }
}

const HOME = 'Home_tribal_scene';

/** Who says a line, by its `role`; all others are monsters. */
const Speaker = { chief: 1, player: -1 } as const;
const MONSTER = 10001;

/** Milliseconds from a touch to the next one that counts. */
const TOUCH_PAUSE = 500;
/** Seconds until the player may skip it. */
const PATIENCE = 5;

/** Steps of the second part that let the player touch everything. */
const FREE_STEPS = [6, 9];

/** A tap on its way to what the ring lies around. */
interface Tap {
  target: Node;
  state: 'new' | 'started' | 'done' | 'broken';
}

/** The older tutorial: it covers a scene, lets somebody speak, and passes on the taps within its ring. */
export class GuidNode extends Component {
  /** Catches the touches. */
  touchNode!: Node;
  userNode!: DragonBones;
  leaderNode!: DragonBones;
  hint!: DragonBones;
  dialogNode!: Node;
  dialogLabel!: Label;
  fingerNode!: Node;
  ringNode!: Node;
  /** The names of the chief or of a monster, and of the player. */
  name1!: Label;
  name2!: Label;
  headSp!: Sprite;
  skipBtn!: Node;
  guidTalkNode!: Node;
  guidTalkLabel!: Label;

  private step!: GuidStepCommon;
  private target: Node | null = null;
  private tap: Tap | null = null;
  private lastTouch = Number.NEGATIVE_INFINITY;
  private hasAnswered = false;

  override onLoad(): void {
    this.begin(CommonData._guidBig, CommonData._guidSmall);
    this.leaderNode.end.push(({ animation }) => {
      if (animation !== 'wait') this.leaderNode.play('wait', { loop: true });
    });
    KovData._set_loader_dragonBones(this.leaderNode, 'allBones/Leader', 'wait', true);
    this.greet();
  }

  override onEnable(): void {
    this.after(PATIENCE, this.offerSkip);
  }

  private offerSkip(): void {
    this.skipBtn.active = true;
  }

  private async greet(): Promise<void> {
    if (!CommonData.getPlayerInfo()) {
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2052 });
      if (ErrorCode !== 0 || !this.exists) return;
      CommonData.setPlayerInfo(Data.player);
    }
    for (const kind of touchKinds) this.touchNode.on(kind, this.onTouch, this);
    this.name2.text = `${CommonData.getPlayerInfo()?.NickName}:`;
    this.unShowDialog();
    this.step.doStep();
  }

  /** Goes on with a part of the tutorial, which its step then begins. */
  begin(big: number, small: number): GuidStepCommon {
    this.step = new GuidStepCommon(this, big, small);
    return this.step;
  }

  // What it shows

  initDialog(id: number): void {
    const line = tables.UserGuidDialogData[id];
    if (!line) return;
    this.unShowRing();
    this.guidTalkNode.active = false;
    this.dialogNode.active = true;
    const [isChief, isPlayer] = [line.role === Speaker.chief, line.role === Speaker.player];
    this.leaderNode.node.active = isChief;
    this.userNode.node.active = isPlayer;
    this.name1.node.active = !isPlayer;
    this.name2.node.active = isPlayer;
    this.headSp.node.active = !isChief && !isPlayer;
    if (isChief) this.name1.text = phrase('Home_tribal_scene.sy1');
    else if (!isPlayer) this.setMonsterHead(MONSTER);
    if (isChief) this.leaderNode.play(line.action);
    if (isPlayer) this.userNode.play(line.action);
    this.dialogLabel.text = CommonData.set_lg_func(line.DialogId);
    if (line.action === 'singsong') AudioMng.running.playSong();
  }

  private setMonsterHead(id: number): void {
    const monster = tables.MonsterData[id];
    if (!monster) return;
    this.name1.text = CommonData.set_lg_func(monster.NameId);
    KovData._set_loader_photo(this.headSp, `head/monster_head${monster.boneid}`);
  }

  setGuidTalk(id: number): void {
    this.guidTalkNode.active = true;
    this.guidTalkLabel.text = CommonData.set_lg_func(tables.UserGuidDialogData[id]?.DialogId ?? 0);
  }

  unShowDialog(): void {
    this.dialogNode.active = false;
  }

  /** Lies around a node; taps within it go to the target. */
  showRing(around: Node, target: Node): void {
    const { x, y } = around.toScreen();
    const place = this.ringNode.parent!.fromWorld(x, y);
    this.ringNode.moveTo(place.x, place.y);
    this.ringNode.active = true;
    this.target = target;
  }

  unShowRing(): void {
    this.ringNode.active = false;
    this.fingerNode.active = false;
    this.target = null;
  }

  // What the player touches

  private onTouch(touch: Touch): void {
    if (CommonData._guidBig === 2 && FREE_STEPS.includes(CommonData._guidSmall)) {
      touch.letThrough();
      return;
    }
    touch.stop();
    const isStart = touch.kind === 'touchStart';
    if (isStart && clock.now() - this.lastTouch < TOUCH_PAUSE) return;
    if (isStart) this.lastTouch = clock.now();
    if (this.target?.active) this.activeTouchItem(touch, this.target);
    else if (isStart) this.hasAnswered = false;
    else if (touch.kind === 'touchEnd' && !this.hasAnswered) {
      this.hasAnswered = true;
      this.step.updateDialogStep();
      AudioMng.running.playButton();
    }
  }

  /** A tap counts when it begins and ends in the ring and on the target. */
  private activeTouchItem(touch: Touch, target: Node): void {
    if (this.tap?.target !== target || this.tap.state === 'broken') this.tap = { target, state: 'new' };
    const { tap } = this;
    const isInside = [this.ringNode, target].every(({ worldBox }) => contains(worldBox, touch.x, touch.y));
    if (!isInside || tap.state === 'done') tap.state = 'broken';
    else if (touch.kind === 'touchStart') {
      tap.state = 'started';
      touch.giveTo(target);
    } else if (touch.kind === 'touchEnd' && tap.state === 'started') {
      tap.state = 'done';
      this.unShowRing();
      this.step.onActiveTouchItem();
      touch.giveTo(target);
    }
  }

  /** The player wants no tutorial. */
  async onClickSkip(): Promise<void> {
    const { big, small } = this.step;
    const { ErrorCode, Data } = await Scut.ask({
      ActionId: 2162,
      BigId: big,
      SmallId: Math.max(1, small - 1),
    });
    if (ErrorCode !== 0) return;
    this.step.leave();
    if (Data) CommonData.updateGuid(Data.CurBigStep, Data.CurSmallStep);
    if (scenes.running.name !== HOME) CommonData.onShowNextScene(HOME);
    else for (const ActionId of [2001, 2152] as const) Scut.send({ ActionId });
  }
}
