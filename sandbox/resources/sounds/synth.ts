/** Samples in a second. */
const rate = 22050;

/** Starts a note: a function of the seconds since its start. `length` is how long it is held. */
type Voice = (frequency: number, length: number) => (time: number) => number;

const turn = 2 * Math.PI;

function fall(time: number, speed: number): number {
  return Math.exp(-time * speed);
}

/** Noise that sounds the same each time. */
function noise(): () => number {
  let state = 1;
  return () => {
    state = (state * 48271) % 2147483647;
    return state / 1073741823.5 - 1;
  };
}

/** How long notes sound on after they are held, in seconds. */
const rings = {
  marimba: 0.9,
  kalimba: 1.1,
  bell: 1.3,
  flute: 0.15,
  drum: 0.6,
  wood: 0.15,
  shaker: 0.15,
  wind: 0.05,
  throat: 0.05,
};

const voices = {
  marimba: (f) => (t) =>
    fall(t, 5.5) * Math.sin(turn * f * t) + 0.3 * fall(t, 15) * Math.sin(turn * 3.93 * f * t),

  /** Plucked metal tongues. */
  kalimba: (f) => (t) =>
    fall(t, 4) * Math.sin(turn * f * t) +
    0.35 * fall(t, 9) * Math.sin(turn * 2 * f * t) +
    0.12 * fall(t, 24) * Math.sin(turn * 5.4 * f * t),

  bell: (f) => (t) =>
    fall(t, 3.2) * Math.sin(turn * f * t) +
    0.4 * fall(t, 6) * Math.sin(turn * 2.76 * f * t) +
    0.15 * fall(t, 11) * Math.sin(turn * 5.4 * f * t),

  flute: (f, length) => {
    const breath = noise();
    return (t) => {
      const swell = Math.min(t / 0.07, 1, Math.max((length + 0.12 - t) / 0.14, 0));
      const phase = turn * f * t + (t > 0.25 ? 0.5 * Math.sin(turn * 5 * (t - 0.25)) : 0);
      return (
        swell * (Math.sin(phase) + 0.2 * Math.sin(2 * phase) + 0.06 * Math.sin(3 * phase) + 0.02 * breath())
      );
    };
  },

  /** A skin drum: its pitch drops right after the blow. */
  drum: (f) => (t) => fall(t, 8) * Math.sin(turn * f * (t + (1 - fall(t, 28)) / 28)),

  wood: (f) => (t) => fall(t, 38) * (Math.sin(turn * f * t) + 0.4 * Math.sin(turn * 2.4 * f * t)),

  shaker: () => {
    const next = noise();
    let last = 0;
    return (t) => {
      const now = next();
      const hiss = now - last;
      last = now;
      return 0.5 * Math.min(t / 0.012, 1) * fall(t, 34) * hiss;
    };
  },

  /** Air that rushes by: soft noise whose brightness rises and falls. */
  wind: (f, length) => {
    const next = noise();
    let [low, lower] = [0, 0];
    return (t) => {
      const swell = Math.sin(Math.PI * Math.min(t / length, 1));
      const open = Math.min(0.5, (turn * f * (0.4 + swell)) / rate);
      low += open * (next() - low);
      lower += open * (low - lower);
      return 2.5 * swell * lower;
    };
  },

  /** The throat of a monster: a call that rises and sinks. */
  throat: (f, length) => {
    let phase = 0;
    return (t) => {
      const part = Math.min(t / length, 1);
      phase += (turn * f * (0.85 + 0.35 * Math.sin(Math.PI * Math.sqrt(part)))) / rate;
      const open = Math.sin(Math.PI * part) ** 0.7;
      const rough = 1 - (f < 260 ? 0.35 : 0.1) * (0.5 + 0.5 * Math.sin(turn * 27 * t));
      return (
        open * rough * (Math.sin(phase) + 0.45 * Math.sin(2 * phase) + open * 0.25 * Math.sin(3 * phase))
      );
    };
  },
} satisfies Record<keyof typeof rings, Voice>;

export interface Part {
  voice: keyof typeof voices;
  /**
   * The notes, one character a step: c to b, in capitals an octave higher, "." for silence and "_" while a
   * note is held. Blanks only part the bars. In a loop, a part shorter than the tune starts over.
   */
  notes: string;
  /** The octave of the small letters; 4 has the middle c. */
  octave: number;
  volume: number;
}

export interface Tune {
  /** Seconds of a step. */
  step: number;
  parts: readonly Part[];
  /** The loudest moment, from 0 to 1. */
  peak?: number;
  /** A loop has no silence at its end: what still sounds goes on at its start. */
  loops?: true;
}

const longestRing = Math.max(...Object.values(rings));

const semitones: Record<string, number> = { c: 0, d: 2, e: 4, f: 5, g: 7, a: 9, b: 11 };

export function perform({ step, parts, loops }: Tune): Float32Array {
  const bare = parts.map(({ notes }) => notes.replaceAll(' ', ''));
  const steps = Math.max(...bare.map((score) => score.length));
  const scores = bare.map((score) => (loops ? score.repeat(steps / score.length) : score.padEnd(steps, '.')));
  const samples = new Float32Array(Math.round((steps * step + (loops ? 0 : longestRing)) * rate));
  parts.forEach(({ voice, octave, volume }, i) => {
    const score = scores[i];
    const played = new Map<string, Float32Array>();
    for (let at = 0; at < steps; at++) {
      const semitone = semitones[score[at].toLowerCase()];
      if (semitone === undefined) continue;
      let held = 1;
      while (score[at + held] === '_') held++;
      const name = score[at] + held;
      const up = octave - 4 + (score[at] === score[at].toLowerCase() ? 0 : 1);
      const note = played.get(name) ?? play(voice, 261.63 * 2 ** (up + semitone / 12), held * step);
      played.set(name, note);
      const start = Math.round(at * step * rate);
      for (let j = 0; j < note.length; j++) samples[(start + j) % samples.length] += volume * note[j];
    }
  });
  if (loops) return samples;
  return samples.subarray(0, 1 + samples.findLastIndex((sample) => Math.abs(sample) > 0.002));
}

function play(voice: keyof typeof voices, frequency: number, length: number): Float32Array {
  const tone = voices[voice](frequency, length);
  const note = new Float32Array(Math.round((length + rings[voice]) * rate));
  // The last samples fade, so that no note ends with a click.
  const fade = 0.05 * rate;
  for (let i = 0; i < note.length; i++) note[i] = Math.min((note.length - i) / fade, 1) * tone(i / rate);
  return note;
}

/** A WAV file of the samples, as loud as wanted at their peak. */
export function wav(samples: Float32Array, peak: number): Uint8Array {
  const loudest = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0.001);
  const bytes = new Uint8Array(44 + 2 * samples.length);
  const view = new DataView(bytes.buffer);
  const word = (at: number, text: string) => bytes.set(new TextEncoder().encode(text), at);
  word(0, 'RIFF');
  view.setUint32(4, 36 + 2 * samples.length, true);
  word(8, 'WAVEfmt ');
  view.setUint32(16, 16, true);
  view.setUint16(20, 1, true);
  view.setUint16(22, 1, true);
  view.setUint32(24, rate, true);
  view.setUint32(28, 2 * rate, true);
  view.setUint16(32, 2, true);
  view.setUint16(34, 16, true);
  word(36, 'data');
  view.setUint32(40, 2 * samples.length, true);
  samples.forEach((sample, i) => {
    view.setInt16(44 + 2 * i, (sample / loudest) * peak * 32767, true);
  });
  return bytes;
}
