import { animate, Component, clock, forever, isSceneEnding, log, type Node, scenes, to, wait } from '#engine';
import { phrase } from '../texts/phrases';
import { toast } from '../ui/boxes/toast';
import { CommonData } from './CommonData';
import { Scut } from './net/Scut';
import { Scut2 } from './net/Scut2';
import type { GameReplies, RequestRecord } from './records';

/** What a scene begins with: its first reply is there when it starts, and shows at once. */
type Opening = 2001 | 2002 | 2010 | 2011 | 2168 | 2260;

function openingRequest(scene: string): RequestRecord<Opening> | null {
  switch (scene) {
    case 'Home_tribal_scene':
      return { ActionId: 2001 };
    case 'newCopy':
      return { ActionId: 2010 };
    case 'Copy':
      return { ActionId: 2011, Id: CommonData._curEnterCopyId };
    case 'BagScene':
      return { ActionId: 2168, Type: 0 };
    case 'NewPetScene':
      return { ActionId: 2002 };
    case 'newStateCopy':
      return { ActionId: 2260 };
    default:
      return null;
  }
}

/** Lies over the scene that is left, and changes to `CommonData._nextScene` each time it is shown. */
export class loadingScene extends Component {
  /** The picture and the loading words. */
  contentNode!: Node;
  /** Has a child for each letter. */
  loadingWordNode!: Node;
  bgNode!: Node;

  private openTime = 0;
  /**
   * Counts the switches: when another request is refused meanwhile, the panel hides, and the player can begin a new
   * one while the old one still waits for its reply or its scene.
   */
  private newest = 0;

  override onLoad(): void {
    this.node.on('touchStart', (touch) => touch.stop());
    for (const [index, letter] of this.loadingWordNode.children.entries()) {
      const turn = 0.05 * index;
      animate(letter, forever(wait(turn), to(0.1, { y: 25 }), to(0.1, { y: 0 }), wait(1.5 - turn)));
    }
  }

  override onEnable(): void {
    this.openTime = seconds();
    const scene = CommonData.getNextScene();
    if (scene) this.changeTo(scene);
  }

  /** The scene that is left ends, and this panel with it. */
  override onDisable(): void {
    if (!isSceneEnding()) return;
    const duration = seconds() - this.openTime;
    log.info(`销毁时间:${duration}`);
    CommonData.seed4001(duration, CommonData.getNextScene() ?? '');
  }

  /** The data of the reply; null when the request was refused. */
  async sendAsync<Action extends keyof GameReplies>(
    request: RequestRecord<Action>,
  ): Promise<GameReplies[Action] | null> {
    const { ErrorCode, Data } = await Scut.ask(request);
    return ErrorCode === 0 ? Data : null;
  }

  private async changeTo(scene: string): Promise<void> {
    this.newest += 1;
    const current = this.newest;
    // A board appears only when it is known which.
    this.contentNode.active = scene !== 'Copy';
    const request = openingRequest(scene);
    if (request) {
      const data = await this.sendAsync(request);
      if (!this.isNewest(current)) return;
      if (data === null) {
        this.node.active = false;
        return;
      }
      CommonData._sceneNetData = data;
    }
    this.contentNode.active = true;
    this.bgNode.width = Math.max(this.bgNode.width, this.contentNode.width);
    await this.load(scene, current);
  }

  private isNewest(current: number): boolean {
    return this.exists && current === this.newest;
  }

  private async load(scene: string, current: number): Promise<void> {
    try {
      await scenes.preload(scene);
    } catch (error) {
      log.error(`the scene ${scene} cannot be loaded`, error);
      if (!this.isNewest(current)) return;
      this.node.active = false;
      toast(this, phrase('AutoTrans.D4016019'));
      return;
    }
    if (!this.isNewest(current)) return;
    Scut.events.clearAllAction();
    Scut2.events.clearAllAction();
    if (await scenes.load(scene)) CommonData.onSceneLoadSuc?.();
  }
}

function seconds(): number {
  return Math.floor(clock.now() / 1000);
}
