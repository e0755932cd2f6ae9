import type { Label, Sprite } from '#engine';

export const MEDALS = [1, 2, 3].map((place) => `rankSp/ui_icon_no${place}`);

/** The first three places have a medal, all others a text. */
export function showPlace(
  medal: Sprite,
  medals: readonly string[],
  label: Label,
  place: number,
  text: string | number,
): void {
  const picture = medals[place - 1];
  medal.node.active = picture !== undefined;
  if (picture) medal.image = picture;
  label.node.active = picture === undefined;
  label.text = text;
}
