import type { Owner } from '../../../core/common/dymaicLoader';
import { KovData } from '../../../core/KovData';
import type { OwnedTotem } from './owned-totems';

/** Tells about a totem, and offers to make it stronger, or to do something else with it. */
export function openTotem(
  owner: Owner,
  totem: OwnedTotem,
  all: readonly OwnedTotem[],
  { tier, caption, action }: { tier: number; caption: string; action: () => void },
): void {
  const strengthen = () => {
    KovData.panelLoadFunc(owner, 'prefabs/totemUpLevelScene', 'initContent', totem, all);
  };
  KovData.panelLoadFunc(owner, 'prefabs/totemContentBox', 'initContent', totem);
  KovData.panelLoadFunc(owner, 'prefabs/totemContentBox', 'set_sui_label_color', tier);
  KovData.panelLoadFunc(owner, 'prefabs/totemContentBox', 'set_first_func', strengthen);
  KovData.panelLoadFunc(owner, 'prefabs/totemContentBox', 'set_second_func', action, caption);
}
