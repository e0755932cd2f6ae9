import type { Component } from '#engine';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Scut } from '../../core/net/Scut';
import { LOST } from '../../core/net/Sender';
import { ofPlayer } from '../../core/player-state';
import type { PlayerRecord } from '../../core/records';

/** Stamina and action points are sold wherever they run out, and each purchase makes the next one dearer. */
class Sale {
  readonly purchases = new OneAtATime();
  /** False after a purchase of which nobody knows whether it was carried out. */
  isPriceKnown = true;
}

const sale = ofPlayer(Sale);

/** Asks the player whether to buy as soon as the price is known, but not while another purchase is being paid. */
export function offerRefill(owner: Component, question: () => void): Promise<void> {
  return sale.purchases.run(async () => {
    if (!sale.isPriceKnown) await askForPrice();
    if (sale.isPriceKnown && owner.exists) question();
  });
}

/** Buys stamina, or with `Type` 1 action points. */
export function buyRefill(Type?: 1): Promise<void> {
  return sale.purchases.run(async () => {
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2053, Type });
    if (ErrorCode === 0) show(Data);
    else if (ErrorCode !== LOST) await askForPrice();
  });
}

/** It follows from how often the player has bought today. */
async function askForPrice(): Promise<void> {
  const { ErrorCode, Data } = await Scut.ask({ ActionId: 2052 });
  sale.isPriceKnown = ErrorCode === 0;
  if (ErrorCode === 0) show(Data);
}

function show(reply: { player: PlayerRecord }): void {
  if (Scut.events.has(2053)) Scut.events.trigger(2053, reply);
  // The player has gone to a scene without a bar.
  else CommonData.setPlayerInfo(reply.player);
}
