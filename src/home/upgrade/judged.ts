/** A value in the colour that tells whether it is enough. */
export function judged(value: number | string, isEnough: boolean): string {
  return `<color=${isEnough ? '#81ff3d' : '#f72c6a'}>${value}</c>`;
}
