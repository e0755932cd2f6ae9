import { expect, test } from 'vitest';
import { addTotem } from '../sandbox/features/totems';
import { arriveHome } from './arrive-home';
import type { Player } from './play';

const ROSTER = 'Canvas/PetScene/MainPetScene';
const TOTEMS = 'Canvas/loadNode/totemLevelUp/content';

interface Case {
  refused: number;
  scene: 'BagScene' | 'NewPetScene' | 'NewShopScene' | 'arena';
  /** Leads the player to the button that is refused. */
  approach?: (player: Player) => Promise<void>;
  button: string;
}

const cases: Record<string, Case> = {
  'a purchase': {
    refused: 2232,
    scene: 'NewShopScene',
    approach: (player) => player.tap('木材'),
    button: 'Canvas/NewShopScene/newInfoRmation/box/buy',
  },
  'a sale': {
    refused: 2166,
    scene: 'NewPetScene',
    async approach(player) {
      await player.tap('出售');
      await player.tap('全部选择');
    },
    button: `${ROSTER}/cellBoard/sell`,
  },
  'a meal of totems': {
    refused: 2041,
    scene: 'BagScene',
    async approach(player) {
      await player.tap('图腾');
      await player.tap('强化');
      await player.wait(0.5);
      await player.tap(`${TOTEMS}/btnLayout/oneLevel`);
    },
    button: `${TOTEMS}/btnLayout/okBtn`,
  },
  'a rival': {
    refused: 2118,
    scene: 'arena',
    button: 'Canvas/arenaScene/arenaShow/Right/bg/show/rival1/beat',
  },
};

/** Robs a player, and brings him to the button of a page. */
async function approach({ scene, approach }: Case): Promise<Player> {
  const player = await arriveHome();
  const [tribe] = player.world.state.players;
  tribe!.person.Level = 10;
  for (let count = 0; count < 3; count += 1) addTotem(player.world.state, tribe!, 90211);
  const { CommonData } = await import('../src/core/CommonData');
  if (scene === 'NewShopScene') CommonData.goToShop('general');
  else CommonData.onNewShowNextScene(scene);
  await player.arrivesIn(scene);
  await player.wait(1);
  await approach?.(player);
  await player.wait(0.5);
  Object.assign(tribe!.person, { Coin: 357, DragonCoin: 357 });
  return player;
}

test.each(Object.entries(cases))('where %s is refused the page shows how things stand', async (_, page) => {
  const player = await approach(page);
  player.world.refuse(page.refused, '请稍后再试');
  await player.tap(page.button);
  await player.sees('请稍后再试');
  await player.wait(0.5);
  expect(player.texts()).toEqual(expect.arrayContaining(['请稍后再试', '357']));
});

test.each(['a purchase', 'a sale', 'a meal of totems'])(
  'so it does where the answer to %s leaves out the player',
  async (order) => {
    const page = cases[order]!;
    const player = await approach(page);
    player.world.damage(page.refused, `{"ErrorCode":0,"ActionId":${page.refused},"Data":{}}`);
    await player.tap(page.button);
    await player.sees('357');
  },
);
