import { by, type Ease, type Motion, type Node } from '#engine';

/** A dash along the lane to `x` that tells on its way where it is, so that it can hit whom it passes. */
export function spMoveTo(seconds: number, x: number, onMove: (x: number) => void, ease?: Ease): Motion<Node> {
  return {
    begin(node, run) {
      const dash = by(seconds, { x: x - node.x }, ease).begin(node, run);
      return (passed) => {
        const left = dash(passed);
        onMove(node.x);
        return left;
      };
    },
  };
}
