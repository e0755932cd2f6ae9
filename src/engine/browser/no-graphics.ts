import { getTestContext } from 'pixi.js';

const texts = {
  'zh-CN': [
    '这个浏览器无法显示游戏画面',
    '请更新浏览器，或在它的设置中开启“硬件加速”，然后重新打开游戏。也可以换一个浏览器试试。',
  ],
  'zh-TW': [
    '這個瀏覽器無法顯示遊戲畫面',
    '請更新瀏覽器，或在它的設定中開啟「硬體加速」，然後重新開啟遊戲。也可以換一個瀏覽器試試。',
  ],
  en: [
    'This browser cannot show the game',
    'Update it, or turn on “hardware acceleration” in its settings, and open the game again. Another browser may help too.',
  ],
} as const;

/** Whether the browser draws with the graphics card, or as if there were one: the game knows no other way. */
export function hasGraphics(): boolean {
  // PixiJS opens this one in any case, and browsers have only a few of them to give.
  return getTestContext() !== null;
}

/** Tells the player, who would see nothing else, what to try. */
export function showNoGraphics(page: HTMLElement): void {
  const language = pickLanguage(navigator.language);
  const [title, advice] = texts[language];
  const heading = document.createElement('h1');
  heading.textContent = title;
  const text = document.createElement('p');
  text.textContent = advice;
  page.lang = language;
  page.append(heading, text);
  Object.assign(page.style, {
    display: 'grid',
    alignContent: 'center',
    justifyItems: 'center',
    padding: '2em',
    textAlign: 'center',
    textWrap: 'balance',
    font: '18px/1.7 system-ui, sans-serif',
    color: '#ffe9b8',
    background: '#3b2415',
  });
}

function pickLanguage(browser: string): keyof typeof texts {
  if (!browser.startsWith('zh')) return 'en';
  return /TW|HK|MO|Hant/i.test(browser) ? 'zh-TW' : 'zh-CN';
}
