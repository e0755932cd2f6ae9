/*
 * Types the groupInvite panel, which opens with the GroupInvite entry of RedItems.
 */
import type { RedItems } from '../core/records';

declare module '../core/panels' {
  interface Panels {
    groupInvite: { open(invitation: RedItems['GroupInvite']): void };
  }
}
