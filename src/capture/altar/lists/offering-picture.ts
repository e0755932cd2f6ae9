/** All offerings of a kind look alike: the first three digits of the item tell it. */
export function offeringPicture(item: number): string {
  return `goods/ui_jiping_${String(item).slice(0, 3)}101`;
}
