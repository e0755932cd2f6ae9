import type { PlayingSound, SoundOutput } from '../host';
import { log } from '../log';
import { bring } from '../platform/bring';
import { isBusy, track } from '../platform/busy';
import { foreground } from '../platform/foreground';
import { readFile } from './read-file';

/** Longer sounds are music: one of them plays at a time, and takes up tens of megabytes. */
const SHORTEST_MUSIC = 15;

/** Music is fetched once nothing else has been on its way for so many seconds. */
const QUIET = 0.3;

/** An effect that comes in later than this is dropped: the player is already doing something else. */
const LATEST_START = 0.3;

/** Browsers are silent until the player has touched the page. What loops is heard from then on, the rest never. */
export function soundOutput(): SoundOutput {
  const context = new AudioContext();
  const known = new Map<string, Promise<AudioBuffer>>();
  let lastMusic = '';
  let wantedMusic = '';
  let isWoken = false;

  const wake = (): void => {
    isWoken = true;
    if (foreground.on && context.state !== 'running') void context.resume();
  };
  for (const touch of ['pointerdown', 'pointerup', 'keydown']) addEventListener(touch, wake, true);
  foreground.onChange((on) => (on ? wake() : void context.suspend()));

  const read = async (url: string): Promise<AudioBuffer> => {
    const file = await bring(async () => {
      // What the player sees comes first.
      const answer = await fetch(url, { priority: 'low' });
      if (!answer.ok) throw new Error(`${url} was answered with ${answer.status}`);
      return (await readFile(answer)).arrayBuffer();
    });
    const samples = await context.decodeAudioData(file);
    if (samples.duration > SHORTEST_MUSIC) {
      if (lastMusic !== url) known.delete(lastMusic);
      lastMusic = url;
    }
    return samples;
  };

  const load = (url: string): Promise<AudioBuffer> => {
    let samples = known.get(url);
    if (!samples) {
      samples = track(read(url));
      known.set(url, samples);
      samples.catch(() => known.delete(url));
    }
    return samples;
  };

  return {
    /** Only the piece that was asked for last is fetched. */
    async load(url) {
      wantedMusic = url;
      await whenQuiet();
      if (url === wantedMusic) await load(url);
    },
    play(url, { loop, volume, onEnd = () => {} }) {
      const sound = new PageSound(context, loop, volume, onEnd);
      if (!loop && !isWoken && context.state !== 'running') {
        // Nobody will hear it, so it need not be loaded.
        queueMicrotask(() => sound.end());
        return sound;
      }
      load(url).then(
        (samples) => sound.begin(samples),
        (error) => {
          log.error(error);
          sound.end();
        },
      );
      return sound;
    },
  };
}

async function whenQuiet(): Promise<void> {
  const now = (): number => performance.now() / 1000;
  for (let since = now(); now() - since < QUIET; ) {
    await new Promise((resolve) => setTimeout(resolve, 50));
    if (isBusy()) since = now();
  }
}

class PageSound implements PlayingSound {
  private readonly loudness: GainNode;
  private samples: AudioBuffer | null = null;
  private source: AudioBufferSourceNode | null = null;
  private paused = false;
  private stopped = false;
  private readonly asked = performance.now();
  /** When its first sample was heard, or would have been, on the context's clock. */
  private zero = 0;
  /** Seconds played when it was paused. */
  private played = 0;

  constructor(
    private readonly context: AudioContext,
    private readonly loop: boolean,
    volume: number,
    private readonly onEnd: () => void,
  ) {
    this.loudness = context.createGain();
    this.loudness.connect(context.destination);
    this.volume = volume;
  }

  get volume(): number {
    return this.loudness.gain.value;
  }
  set volume(value: number) {
    this.loudness.gain.value = value;
  }

  begin(samples: AudioBuffer): void {
    if (this.stopped) return;
    this.samples = samples;
    const isLate = performance.now() - this.asked > LATEST_START * 1000;
    if (!this.loop && (isLate || this.context.state !== 'running')) this.end();
    else if (!this.paused) this.run();
  }

  pause(): void {
    if (this.paused || this.stopped) return;
    this.paused = true;
    if (!this.source) return;
    this.played = this.context.currentTime - this.zero;
    this.halt();
  }

  resume(): void {
    if (!this.paused || this.stopped) return;
    this.paused = false;
    this.run();
  }

  stop(): void {
    this.stopped = true;
    this.halt();
    this.loudness.disconnect();
  }

  private run(): void {
    const { context, samples } = this;
    if (!samples) return;
    const source = new AudioBufferSourceNode(context, { buffer: samples, loop: this.loop });
    source.connect(this.loudness);
    source.onended = () => this.end();
    source.start(0, this.played % samples.duration);
    this.zero = context.currentTime - this.played;
    this.source = source;
  }

  private halt(): void {
    if (!this.source) return;
    this.source.onended = null;
    this.source.stop();
    this.source = null;
  }

  end(): void {
    this.stop();
    this.onEnd();
  }
}
