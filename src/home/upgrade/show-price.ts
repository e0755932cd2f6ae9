import { Label, type Node } from '#engine';

/** Tells on an `AtOnceButton` how many diamonds it costs. */
export function showPrice(button: Node, diamonds: number): void {
  button.at('paid').active = diamonds > 0;
  button.at('free').active = diamonds === 0;
  button.at('paid/price/count', Label).text = diamonds;
}
