import { step } from '../src/engine/frame';
import { animate } from '../src/engine/motion/motion';
import { by, forever } from '../src/engine/motion/moves';
import { Component } from '../src/engine/tree/component';
import { show } from '../src/engine/tree/life';
import { Node } from '../src/engine/tree/node';
import { scenes } from '../src/engine/tree/scenes';

const SECONDS = 2;

class Unit extends Component {
  health = 100;
  age = 0;

  override start(): void {
    this.every(0.1, this.heal);
    animate(this.node, forever(by(1, { x: 10 }), by(1, { x: -10 })));
  }

  private heal(): void {
    this.health += 1;
  }

  override update(seconds: number): void {
    this.age += seconds;
  }
}

/** How many frames a second a scene runs without a screen, when a fifth of its nodes moves, counts and thinks. */
export function measureSteps(count: number): number {
  for (let index = 0; index < count; index += 1) {
    const node = new Node();
    if (index % 5 === 0) node.attach(Unit);
    scenes.running.add(node);
  }
  show(scenes.running);
  const start = performance.now();
  let steps = 0;
  while (performance.now() - start < SECONDS * 1000) {
    step(1 / 60);
    steps += 1;
  }
  return steps / SECONDS;
}
