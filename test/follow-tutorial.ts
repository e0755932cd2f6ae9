import type { GuideMgr } from '../src/newGuide/GuideMgr';
import type { Player } from './play';

/** What the tutorial itself shows; all else on its layer is the panel of a step. */
const OWN = ['maskLayer', 'tips', 'ring', 'skipBtn'];

/** Half seconds that a step may take: some last as long as a battle. */
const PATIENCE = 240;

/** Does what the running tutorial asks for, and nothing else, until it is over or comes to a target or a show. */
export async function followTutorial(player: Player, target?: string): Promise<void> {
  const guide = player.component<GuideMgr>('GuideMgr', 'GuideMgr');
  const isThere = (): boolean => {
    const { guideNode, specialop } = guide.curGuideDataItem?.row ?? {};
    return target !== undefined && (guideNode === target || specialop === target);
  };
  while (guide.isGuiding && !isThere()) {
    const { curStep: step, curGuideDataItem: item } = guide;
    const isOver = (): boolean => guide.curStep !== step || !guide.isGuiding;
    for (let tries = 0; !isOver(); tries += 1) {
      if (tries > PATIENCE) {
        const { guideNode, endcon } = item!.row;
        throw new Error(
          `step ${step} (${guideNode}, ${endcon}) leads nowhere; on the screen: ${player.texts()}`,
        );
      }
      await player.wait(0.5);
      if (!isOver()) await answer(player, guide);
    }
  }
}

async function answer(player: Player, { guideLayer, maskNode }: GuideMgr): Promise<void> {
  const panel = guideLayer?.node.children.find(({ name, shown }) => shown && !OWN.includes(name));
  if (panel?.name === 'eggChoose') {
    await player.tap(panel.at('eggs/egg2'));
    await player.tap(panel.at('ok'));
  } else if (panel?.find('answers')?.shown) await player.tap(panel.at('answers/keep'));
  else if (panel) await player.tapAt(480, 200);
  else if (maskNode.lets(maskNode.worldBox.x, maskNode.worldBox.y)) {
    const { x, y, width, height } = maskNode.worldBox;
    await player.tapAt(x + width / 2, y + height / 2);
  }
}
