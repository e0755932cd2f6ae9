import { type Component, log, type Node } from '#engine';
import { dymaicLoader } from '../core/common/dymaicLoader';
import type { GuideMgr } from './GuideMgr';

/** How the show of a step begins and ends, where it is not that of the step's type. */
export interface StepShow {
  startShowFunc?(guide: GuideMgr): void;
  endShowFunc?(guide: GuideMgr): void;
}

/** Its `open` shows it, and settles when the player has done with it. */
interface Opening<Value> extends Component {
  open(value?: Value): Promise<unknown>;
}

/** A panel that shows for as long as a step lasts. It lies above all scenes, where touches reach it. */
export class StepPanel<Value> {
  private run: { isEnd: boolean; node?: Node } | null = null;

  constructor(private readonly name: string) {}

  async startShowFunc(guide: GuideMgr, value?: Value): Promise<void> {
    const run: NonNullable<typeof this.run> = { isEnd: false };
    this.run = run;
    try {
      const node = await dymaicLoader.instance.asyncLoadNode(`prefabs/${this.name}`, guide);
      // The step may be over by now.
      if (this.run !== run) return;
      run.node = node;
      guide.guideLayer?.node.add(node);
      await node.need<Opening<Value>>(this.name).open(value);
    } catch (error) {
      // Phones have no way to skip the tutorial: it has to go on without the panel.
      log.error(`the tutorial's panel ${this.name} cannot be shown`, error);
    }
    run.isEnd = true;
  }

  endShowFunc(): void {
    if (this.run?.node?.exists) this.run.node.active = false;
    this.run = null;
  }

  /** Whether the player has done with it. */
  effectEndCheck(): boolean {
    return this.run?.isEnd ?? false;
  }
}

/** The panels that steps open. */
export const dyPrefab = {
  eggChoose: new StepPanel<void>('eggChoose'),
  copyGridInfoBox: new StepPanel<void>('copyGridInfoBox'),
  loginAction: new StepPanel<void>('loginAction'),
  /** Wants to know the building. */
  buildingUnlockEffect: new StepPanel<number>('buildingUnlockEffect'),
  // These want the JSON list of the lines that are said.
  guideTalk: new StepPanel<string>('guideTalk'),
  guideDialog: new StepPanel<string>('guideDialog'),
  guideDialog2: new StepPanel<string>('guideDialog2'),
};
