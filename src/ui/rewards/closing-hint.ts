import { CommonData } from '../../core/CommonData';
import { phrase } from '../../texts/phrases';

/** Under a panel that closes by itself after so many seconds. */
export function closingHint(secondsLeft: number): string {
  const hint = phrase(['点击任意区域关闭({0})', '點擊任意區域關閉({0})', 'Tap anywhere to close ({0})']);
  return CommonData.replaceStr(hint, secondsLeft);
}
