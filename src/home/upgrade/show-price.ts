import { Label, type Node } from '#engine';

/** Tells on an `AtOnceButton` how many diamonds it costs; null is not known yet. */
export function showPrice(button: Node, diamonds: number | null): void {
  button.at('paid').active = diamonds !== 0;
  button.at('free').active = diamonds === 0;
  button.at('paid/price/count', Label).text = diamonds ?? '…';
}
