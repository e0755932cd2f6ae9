import { animate, Component, stopMotions, to } from '#engine';

/** A place on the map of events. Its `HitArea` says how far it reaches. */
export class hDongTouched extends Component {
  private func = (): void => {};

  set_func(func: () => void): void {
    this.func = func;
  }

  onClick(): void {
    stopMotions(this.node);
    animate(this.node, to(0.1, { scale: 1.2 }), to(0.1, { scale: 1 }));
    this.func();
  }
}
