import { type Component, scenes } from '#engine';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Scut } from '../../core/net/Scut';
import { ListBox } from './ListBox';

declare module '../../core/panels' {
  interface Panels {
    SlaveWorkSelectBox: SlaveWorkSelectBox;
  }
}

/** A kind of work that a captive can be given. */
export interface LaborEntry {
  Id: number;
  /** The captive, and his level. */
  UserId: number;
  Level: number;
}

/** The prison, if the scene has one. */
interface Prison extends Component {
  initializationScene(reply: unknown): void;
}

/** Hands on what the server says when a captive has got his work. */
export function tellPrison(reply: unknown): void {
  scenes.running.find('Canvas/prisonScene')?.get<Prison>('prisonScene')?.initializationScene(reply);
}

const KINDS = 10;

/** Lets the player choose what a captive is to work at. */
export class SlaveWorkSelectBox extends ListBox<LaborEntry> {
  private readonly choices = new OneAtATime();

  initContent({ UserId, Level }: Omit<LaborEntry, 'Id'>): void {
    this.initData(Array.from({ length: KINDS }, (_, index) => ({ Id: index + 1, UserId, Level })));
  }

  /** Where the server refuses it, the player can choose something else. */
  choose({ UserId, Id }: LaborEntry): void {
    this.choices.run(async () => {
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2030, Id: UserId, Work: Id });
      if (ErrorCode !== 0 || !this.exists) return;
      tellPrison(Data);
      await this.close_box();
    });
  }
}
