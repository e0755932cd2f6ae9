import { afterEach, vi } from 'vitest';
import { resources } from '../sandbox/resources';
import type { ResourceSource } from '../sandbox/resources/source';
import { worldSettings, worldSignKey } from '../sandbox/settings';
import { World } from '../sandbox/world';
import type { HttpAnswer } from '../src/engine/host';
import type { LayoutFile, Layouts } from '../src/engine/layout/layouts';
import type { PhoneShell } from '../src/engine/platform/shell';
import { openLayer } from '../src/engine/start';
import { setPhrases } from '../src/engine/text/phrases';
import type { Component } from '../src/engine/tree/component';
import type { Point } from '../src/engine/tree/geometry';
import type { Node } from '../src/engine/tree/node';
import type { SceneName } from '../src/engine/tree/scenes';
import type { EditBox } from '../src/engine/widgets/EditBox';
import { applySettings } from '../src/settings';
import { phrase } from '../src/texts/phrases';
import { centre, findShown, textsOf, touchPoint } from './eyes';
import { NodeHost } from './node-host';

/** The time in a world. It goes on while one of its players waits. */
class WorldClock {
  now = Date.UTC(2027, 0, 1, 12);
  private sleepers: { end: number; wake(): void }[] = [];

  wait(seconds: number): Promise<void> {
    return new Promise((wake) => this.sleepers.push({ end: this.now + seconds * 1000, wake }));
  }

  pass(seconds: number): void {
    this.now += seconds * 1000;
    const isDue = ({ end }: { end: number }) => end <= this.now + 1e-6;
    for (const { wake } of this.sleepers.filter(isDue)) wake();
    this.sleepers = this.sleepers.filter((sleeper) => !isDue(sleeper));
  }
}

const clocks = new WeakMap<World, WorldClock>();

/** Drawing them takes time, so all test files of a thread share them. */
const shared = globalThis as { worldResources?: ResourceSource };
shared.worldResources ??= resources;

const ORIGIN = 'http://localhost';
const FRAME = 1 / 30;

const players: Player[] = [];

// A screen can go on with a part of it broken; the test would not notice.
afterEach(() => {
  const errors = players.flatMap((player) => player.errors.splice(0));
  if (errors.length > 0) throw new Error(`the game has logged what no test expected:\n${errors.join('\n')}`);
});

export interface Device {
  /** What earlier runs left in the key-value store. */
  stored?: Record<string, string>;
  /** The app around the game; without one it runs in a browser. */
  shell?: PhoneShell;
  /** The world of an earlier run, to come back to, or of another player, to meet him there. */
  world?: World;
}

/**
 * Starts the real game with the real local world, without a screen, and gives you a player's hands and eyes.
 * The clock moves only while the player waits. Modules of the game that a test needs itself it imports afterwards:
 * `const { KovData } = await import('../src/core/KovData')`.
 */
export async function startGame(device: Device = {}): Promise<Player> {
  // Each game is a run of its own: its modules keep their state for as long as it goes on.
  vi.resetModules();
  const player = new Player(await importLayer(), device);
  const { startGame: start } = await import('../src/start');
  await player.during(start(player.host));
  return player;
}

/**
 * Opens scenes of a test's own, to be played like the game. The game's panels are there; one of the test's own takes
 * the place of that with its name. Once a file; the test can use what it has imported itself.
 */
export async function openStage(layouts: Layouts, device: Device = {}): Promise<Player> {
  const player = new Player(await importLayer(), device);
  applySettings(worldSettings(ORIGIN));
  setPhrases(phrase);
  const own = new Set(Object.keys(layouts).map(fileName));
  const prefabs = Object.entries(import.meta.glob<LayoutFile>('../src/**/*.prefab.tsx'));
  const others = Object.fromEntries(prefabs.filter(([file]) => !own.has(fileName(file))));
  await player.during(openLayer(player.host, { ...others, ...layouts }));
  return player;
}

function fileName(path: string): string {
  return path.slice(path.lastIndexOf('/') + 1);
}

async function importLayer() {
  return {
    ...(await import('../src/engine/frame')),
    ...(await import('../src/engine/touch/fingers')),
    ...(await import('../src/engine/touch/hits')),
    ...(await import('../src/engine/touch/taps')),
    ...(await import('../src/engine/platform/busy')),
    ...(await import('../src/engine/platform/foreground')),
    ...(await import('../src/engine/tree/scenes')),
    ...(await import('../src/engine/time/clock')),
    ...(await import('../src/engine/log')),
  };
}

type Layer = Awaited<ReturnType<typeof importLayer>>;

export class Player {
  readonly world: World;
  readonly host: NodeHost;
  /** What the game wrote to its log. */
  readonly log: string[] = [];
  /** The errors in its log that no test has expected yet; any that are left fail it. */
  readonly errors: string[] = [];
  /** Seconds by which the phone's clock is ahead of that of the world, once the player has set it. */
  clockAhead = 0;
  private readonly clock: WorldClock;
  private dice = 1;

  constructor(
    private readonly layer: Layer,
    device: Device,
  ) {
    const clock = (device.world && clocks.get(device.world)) ?? new WorldClock();
    this.clock = clock;
    const now = (): number => clock.now;
    const random = (): number => this.random();
    this.world =
      device.world ??
      new World({
        signKey: worldSignKey,
        now,
        random,
        wait: (seconds) => clock.wait(seconds),
        resources: shared.worldResources,
      });
    clocks.set(this.world, clock);
    this.host = new NodeHost({
      now: () => now() + 1000 * this.clockAhead,
      random,
      request: (method, url, body) => this.request(method, url, body),
      stored: device.stored,
      shell: device.shell,
    });
    players.push(this);
    const text = (values: unknown[]): string => values.map(String).join(' ');
    layer.logTo({
      info: (...values) => void this.log.push(text(values)),
      error: (...values) => void this.errors.push(text(values)),
    });
  }

  // Time

  /** Lets the game run for so long. Files and modules come in without taking any of its time. */
  async wait(seconds: number): Promise<void> {
    await this.settle();
    for (let left = seconds; left > 1e-9; left -= FRAME) {
      const frame = Math.min(FRAME, left);
      this.clock.pass(frame);
      this.layer.step(frame);
      await this.settle();
    }
  }

  /** Waits until something is so, at most for so many seconds. */
  async until(what: string, isSo: () => boolean, seconds = 15): Promise<void> {
    for (let waited = 0; !isSo(); waited += 0.1) {
      if (waited > seconds) {
        const { errors } = this;
        const log = errors.length > 0 ? `; in the log: ${errors.join('; ')}` : '';
        throw new Error(`${what} did not come within ${seconds} s; on the screen: ${this.texts()}${log}`);
      }
      await this.wait(0.1);
    }
  }

  /** Waits until a text, or a part of one, can be read. */
  sees(text: string, seconds?: number): Promise<void> {
    return this.until(`"${text}"`, () => this.texts().some((shown) => shown.includes(text)), seconds);
  }

  /** Goes to a scene at once, also to one of the test's own. */
  opens(scene: string): Promise<boolean> {
    return this.during(this.layer.scenes.load(scene as SceneName));
  }

  arrivesIn(scene: string, seconds?: number): Promise<void> {
    return this.until(`scene ${scene}`, () => this.scene === scene, seconds);
  }

  /** Lets the game run until a promise of its own has settled. */
  async during<T>(work: Promise<T>): Promise<T> {
    let isDone = false;
    const done = (): void => {
      isDone = true;
    };
    work.then(done, done);
    await this.until('the end of a promise', () => isDone);
    return work;
  }

  /** Does something else on the phone for so many seconds, such as to set its clock. */
  leaves(seconds: number, clockAhead = this.clockAhead): void {
    this.layer.setForeground(false);
    this.clock.pass(seconds);
    this.clockAhead = clockAhead;
    this.layer.setForeground(true);
  }

  private async settle(): Promise<void> {
    // Replies and promises need a few turns; files and modules say when they are there.
    for (let turn = 0; turn < 3 || this.layer.isBusy(); turn += 1) await new Promise(setImmediate);
  }

  // Eyes

  get scene(): string {
    return this.layer.scenes.running.name;
  }

  /** The node at a path from the scene's root. */
  node(path: string): Node {
    return this.layer.scenes.running.at(path);
  }

  /** A component by the name of its class: `player.component<firstBG>('Canvas/firstBG', 'firstBG')`. */
  component<T extends Component>(path: string, name: string): T {
    return this.node(path).need<T>(name);
  }

  isShown(path: string): boolean {
    return this.layer.scenes.running.find(path)?.shown ?? false;
  }

  /** All texts that can be read, those drawn first in front. */
  texts(below: Node = this.layer.scenes.running): string[] {
    return textsOf(below);
  }

  /** The game was right to log these errors: at least one that contains the text. */
  expectsError(text: string): void {
    const others = this.errors.filter((error) => !error.includes(text));
    if (others.length === this.errors.length)
      throw new Error(`no error in the log says "${text}": ${others}`);
    this.errors.splice(0, this.errors.length, ...others);
  }

  // Hands

  /**
   * Taps a node, or what is found by its path or by the text on it. What something covers cannot be tapped, and what has
   * only just come under the finger takes a moment; `tapAt` does not look.
   */
  async tap(what: Node | string): Promise<void> {
    let place = this.reach(what);
    while (this.layer.meetsNews(place.x, place.y)) {
      await this.wait(FRAME);
      place = this.reach(what);
    }
    await this.tapAt(place.x, place.y);
  }

  /** Keeps a finger on something meanwhile. */
  async hold(what: Node | string, meanwhile: () => Promise<void>): Promise<void> {
    const { x, y } = this.reach(what);
    this.layer.touchStart(1, x, y);
    await meanwhile();
    this.layer.touchEnd(1, x, y);
    await this.wait(FRAME);
  }

  /** Taps an edit box and types, in place of what stands there. */
  async types(what: Node | string, text: string): Promise<void> {
    await this.tap(what);
    const box = this.find(what).need<EditBox>('EditBox');
    box.type(text);
    box.leave();
  }

  /** Taps the same place again and again, with so many seconds from one tap to the next, whatever comes there. */
  async tapsOn(what: Node | string, times: number, pace: number): Promise<void> {
    const { x, y } = this.reach(what);
    for (let tap = 0; tap < times; tap += 1) {
      await this.tapAt(x, y);
      await this.wait(pace - 2 * FRAME);
    }
  }

  async tapAt(x: number, y: number): Promise<void> {
    this.layer.touchStart(1, x, y);
    await this.wait(FRAME);
    this.layer.touchEnd(1, x, y);
    await this.wait(FRAME);
  }

  /** Drags a finger from the middle of a node. */
  async drag(what: Node | string, dx: number, dy: number, seconds = 0.2): Promise<void> {
    const { x, y } = centre(this.find(what));
    const moves = Math.max(1, Math.round(seconds / FRAME));
    this.layer.touchStart(1, x, y);
    for (let move = 1; move <= moves; move += 1) {
      await this.wait(FRAME);
      this.layer.touchMove(1, x + (dx * move) / moves, y + (dy * move) / moves);
    }
    await this.wait(FRAME);
    this.layer.touchEnd(1, x + dx, y + dy);
    await this.wait(FRAME);
  }

  private find(what: Node | string): Node {
    return typeof what === 'string' ? findShown(this.layer.scenes.running, what) : what;
  }

  /** Where a finger touches something. */
  private reach(what: Node | string): Point {
    // What has come since the last frame finds its place.
    this.layer.step(0);
    return touchPoint(this.find(what), (x, y) => this.layer.nodesUnder(this.layer.scenes.running, x, y));
  }

  // The world outside

  private async request(method: 'GET' | 'POST', url: string, body = ''): Promise<HttpAnswer> {
    const { pathname: path } = new URL(url, `${ORIGIN}/`);
    if (path === '/settings.json') return answer(200, JSON.stringify(worldSettings(ORIGIN)));
    const reply = await this.world.answer({ method, path, body, origin: ORIGIN });
    return answer(reply.status, reply.body);
  }

  /** The same dice in every run. */
  private random(): number {
    this.dice = (this.dice * 16807) % 2147483647;
    return this.dice / 2147483647;
  }
}

function answer(status: number, body: string | Uint8Array): HttpAnswer {
  return {
    status,
    text: async () => (typeof body === 'string' ? body : new TextDecoder().decode(body)),
    bytes: async () => (typeof body === 'string' ? new TextEncoder().encode(body) : body),
  };
}
