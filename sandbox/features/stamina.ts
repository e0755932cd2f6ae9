import type { Player } from '../state';

declare module '../state' {
  interface Player {
    stamina: {
      /** What was spent in the present round of events. */
      spent: number;
    };
  }
}

export const newPlayer = () => ({ stamina: { spent: 0 } });

/** A negative amount comes back from what was spent before. */
export function spendStamina({ person, stamina }: Player, amount: number): void {
  person.Sp -= amount;
  stamina.spent = Math.max(0, stamina.spent + amount);
}
