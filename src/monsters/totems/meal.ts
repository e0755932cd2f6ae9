import type { Label, ProgressBar } from '#engine';
import { ask } from '../../core/ask';
import { CommonData } from '../../core/CommonData';
import type { Owner } from '../../core/common/dymaicLoader';
import type { TotemRecord } from '../../core/records';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { isOffering, levelRow, qualityOf, worthOf } from './strengthening';

/** Lets a totem eat others if the player can pay for it, and, where there are some of a `precious` quality, agrees. */
export function offerMeal(
  owner: Owner,
  food: readonly TotemRecord[],
  precious: number,
  eat: () => void,
): void {
  if (coins() < worthOf(food).sun) toast(owner, phrase('PetScene.ygbz'));
  else if (food.length === 0) toast(owner, phrase('AutoTrans.3dd4ec0'));
  else if (food.some((totem) => qualityOf(totem) >= precious && !isOffering(totem))) {
    const question = phrase([
      '合成材料中有高级图腾，是否确认吞噬？',
      '合成材料中有高級圖騰，是否確認吞噬？',
      'The materials include advanced totems. Devour them anyway?',
    ]);
    ask(owner, question, eat);
  } else eat();
}

/** Shows how far a meal would take a totem towards its next level, and its price, which is red if it is too high. */
export function showMeal(
  totem: TotemRecord,
  food: readonly TotemRecord[],
  { bar, barLabel, price }: { bar: ProgressBar; barLabel: Label; price: Label },
): void {
  const { experience, sun } = worthOf(food);
  const [progress, need] = [totem.CurExp + experience, levelRow(totem)?.qhjy ?? 0];
  bar.progress = progress < need ? progress / need : 1;
  barLabel.text = `${progress}/${need}`;
  price.text = sun;
  price.color = sun > coins() ? '#ff0000' : '#ffffff';
}

/** What the player has to pay with. */
function coins(): number {
  return CommonData.getPlayerInfo()?.Coin ?? 0;
}
