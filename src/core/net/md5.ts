const BLOCK = 64;
/** How far each of the four rounds turns, over and over. */
const SHIFTS = [
  [7, 12, 17, 22],
  [5, 9, 14, 20],
  [4, 11, 16, 23],
  [6, 10, 15, 21],
];
const SINES = Array.from({ length: 64 }, (_, step) => Math.floor(Math.abs(Math.sin(step + 1)) * 2 ** 32));

/** The MD5 digest of bytes, or of a text's UTF-8 bytes, as 32 lowercase hexadecimal digits. */
export function md5(content: string | Uint8Array): string {
  const words = fillBlocks(typeof content === 'string' ? new TextEncoder().encode(content) : content);
  const digest = new Int32Array([0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476]);
  for (let start = 0; start < words.length; start += BLOCK / 4) stir(digest, words, start);
  return Array.from(new Uint8Array(digest.buffer), (byte) => byte.toString(16).padStart(2, '0')).join('');
}

/** The bytes, a single set bit, zeros, and in the last eight bytes the number of bits. */
function fillBlocks(bytes: Uint8Array): Int32Array {
  const filled = new Uint8Array(Math.ceil((bytes.length + 9) / BLOCK) * BLOCK);
  filled.set(bytes);
  filled[bytes.length] = 0x80;
  const words = new Int32Array(filled.buffer);
  words[words.length - 2] = bytes.length * 8;
  words[words.length - 1] = bytes.length / 2 ** 29;
  return words;
}

function stir(digest: Int32Array, words: Int32Array, start: number): void {
  let a = digest[0]!;
  let b = digest[1]!;
  let c = digest[2]!;
  let d = digest[3]!;
  for (let step = 0; step < 64; step += 1) {
    const round = step >> 4;
    let mixed: number;
    let word: number;
    if (round === 0) {
      mixed = (b & c) | (~b & d);
      word = step;
    } else if (round === 1) {
      mixed = (d & b) | (~d & c);
      word = 5 * step + 1;
    } else if (round === 2) {
      mixed = b ^ c ^ d;
      word = 3 * step + 5;
    } else {
      mixed = c ^ (b | ~d);
      word = 7 * step;
    }
    const sum = (a + mixed + SINES[step]! + words[start + (word % 16)]!) | 0;
    const shift = SHIFTS[round]![step % 4]!;
    a = d;
    d = c;
    c = b;
    b = (b + ((sum << shift) | (sum >>> (32 - shift)))) | 0;
  }
  digest[0]! += a;
  digest[1]! += b;
  digest[2]! += c;
  digest[3]! += d;
}
