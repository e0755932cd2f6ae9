import { type Component, scenes } from '#engine';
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

const KINDS = 10;

/** Lets the player choose what a captive is to work at. */
export class SlaveWorkSelectBox extends ListBox<LaborEntry> {
  override onLoad(): void {
    super.onLoad();
    this.eventHttp();
  }

  eventHttp(): void {
    Scut.events.add(2030, (reply) => {
      this.close_box();
      scenes.running.find('Canvas/prisonScene')?.get<Prison>('prisonScene')?.initializationScene(reply);
    });
  }

  initContent({ UserId, Level }: Omit<LaborEntry, 'Id'>): void {
    this.initData(Array.from({ length: KINDS }, (_, index) => ({ Id: index + 1, UserId, Level })));
  }
}
