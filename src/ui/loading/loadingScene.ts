import {
  animate,
  Component,
  clock,
  forever,
  isSceneEnding,
  log,
  type Node,
  type SceneName,
  scenes,
  to,
  wait,
} from '#engine';
import { CommonData } from '../../core/CommonData';
import { Latest } from '../../core/common/Latest';
import { Scut } from '../../core/net/Scut';
import { Scut2 } from '../../core/net/Scut2';
import type { GameReplies, RequestRecord } from '../../core/records';

/** What a scene begins with: its first reply is there when it starts, and shows at once. */
const openings: Partial<Record<SceneName, () => RequestRecord<2001 | 2002 | 2010 | 2011 | 2168 | 2260>>> = {
  Home_tribal_scene: () => ({ ActionId: 2001 }),
  newCopy: () => ({ ActionId: 2010 }),
  Copy: () => ({ ActionId: 2011, Id: CommonData._curEnterCopyId }),
  BagScene: () => ({ ActionId: 2168, Type: 0 }),
  NewPetScene: () => ({ ActionId: 2002 }),
  newStateCopy: () => ({ ActionId: 2260 }),
};

/** Lies over the scene that is left, and changes to `CommonData._nextScene` each time it is shown. */
export class loadingScene extends Component {
  /** The picture and the loading words. */
  contentNode!: Node;
  /** Has a child for each letter. */
  loadingWordNode!: Node;
  bgNode!: Node;

  private openTime = 0;
  /** One that still waits for its reply or its scene gives way to a newer one. */
  private readonly switches = new Latest();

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

  /** The data of the reply; undefined when the request was refused. */
  async sendAsync<Action extends keyof GameReplies>(
    request: RequestRecord<Action>,
  ): Promise<GameReplies[Action] | undefined> {
    const { ErrorCode, Data } = await Scut.ask(request);
    return ErrorCode === 0 ? Data : undefined;
  }

  private async changeTo(scene: SceneName): Promise<void> {
    const isNewest = this.switches.begin();
    const isWanted = (): boolean => this.exists && isNewest();
    // A board appears only when it is known which.
    this.contentNode.active = scene !== 'Copy';
    // Its files come beside the reply. Where they fail, they are loaded again, and the player is told.
    const files = scenes.preload(scene).catch(() => {});
    const opening = openings[scene];
    if (opening) {
      const data = await this.sendAsync(opening());
      if (!isWanted()) return;
      if (data === undefined) {
        // The scene's error hook has said why.
        this.node.active = false;
        return;
      }
      CommonData._sceneNetData = data;
    }
    this.contentNode.active = true;
    this.bgNode.width = Math.max(this.bgNode.width, this.contentNode.width);
    await files;
    await this.load(scene, isWanted);
  }

  private async load(scene: SceneName, isWanted: () => boolean): Promise<void> {
    try {
      await scenes.preload(scene);
    } catch (error) {
      log.error(`the scene ${scene} cannot be loaded`, error);
      if (isWanted()) this.giveUp();
      return;
    }
    if (!isWanted()) return;
    Scut.events.clearAllAction();
    Scut2.events.clearAllAction();
    if (await scenes.load(scene)) CommonData.onSceneLoadSuc?.();
  }

  /** The player stays where he is, and hears why. */
  private giveUp(): void {
    this.node.active = false;
    CommonData.tellNoArrival();
  }
}

function seconds(): number {
  return Math.floor(clock.now() / 1000);
}
