import { beforeAll, beforeEach, expect, test } from 'vitest';
import { Arrange, at, type Node, prefab, ScrollView } from '#engine';
import { newMonster } from '../../../sandbox/features/monsters';
import { openStage, type Player } from '../../../test/play';
import { CommonData } from '../../core/CommonData';
import type { PetRecord } from '../../core/records';
import { Canvas, Game } from '../../core/scene';
import { whenTablesAreLoaded } from '../../core/tables/tables';
import type { MCItem } from '../cells/MCItem';
import type { mCardItem } from '../cells/mCardItem';
import { ListLayer } from '../lists/ListLayer';
import { Scroll } from '../look';
import { type ChoicePet, lvupTableViewCell as LvupTableViewCell } from './lvupTableViewCell';
import { PetTableViewCellForNewPet } from './PetTableViewCellForNewPet';

let told: unknown[] = [];

class Choice extends ListLayer<ChoicePet> {
  override isCanAddSelectItem(item: MCItem<ChoicePet>): boolean {
    return item.getData()?.Id !== 2;
  }
  override onSelectCellItem(item: MCItem<ChoicePet>): void {
    told.push(item.getData()?.leveUpSelect);
  }
}

class MainPetScene extends ListLayer<PetRecord> {
  mode = 0;
  override onSelectCellItem(card: mCardItem): void {
    told.push(['sell', card.getData()?.MonsterId]);
  }
  onSelectItemDetail(card: mCardItem): void {
    told.push(['look', card.getData()?.MonsterId]);
  }
}

let player: Player;

beforeAll(async () => {
  player = await openStage({
    'Pets.scene.tsx': async () => ({
      default: (
        <node>
          <Canvas>
            <node name="choice" y={160}>
              <Choice scrollView={at('scrollView', ScrollView)} petTableViewCell={at('row')} />
              <Scroll width={400} height={200} />
              <node name="row" active={false} width={400} height={100}>
                <LvupTableViewCell prefabItem={prefab('prefabs/MCItem')} sceneNode={at('/Canvas/choice')} />
                <Arrange />
              </node>
            </node>
            <node name="roster" y={-160}>
              <MainPetScene scrollView={at('scrollView', ScrollView)} petTableViewCell={at('row')} />
              <Scroll width={900} height={300} />
              <node name="row" active={false} width={900} height={210}>
                <PetTableViewCellForNewPet
                  prefabItem={prefab('prefabs/mCardItem')}
                  sceneNode={at('/Canvas/roster')}
                />
                <Arrange />
              </node>
            </node>
          </Canvas>
          <Game />
        </node>
      ),
    }),
  });
  CommonData.initLanguageFunc(0);
  await player.during(whenTablesAreLoaded());
});

beforeEach(async () => {
  await player.opens('Pets');
  told = [];
});

function pets(...ids: number[]): PetRecord[] {
  return ids.map((id) => newMonster(id, 10000 + id, 2));
}

/** The items of the first row. */
function items(list: string): readonly Node[] {
  return player.node(`Canvas/${list}/scrollView/view/content`).children[0]!.children;
}

test('a monster is chosen unless its list refuses it', async () => {
  const shown: ChoicePet[] = pets(1, 2, 3);
  player.node('Canvas/choice').need(Choice).setAllMonster(shown);
  await player.wait(0.1);
  const [first, second, , fourth] = items('choice');
  expect(fourth?.active).toBe(false);
  for (const item of [first, second, first, first]) await player.tap(item!);
  expect(told).toEqual([true, false, true]);
  expect(shown.map((pet) => Boolean(pet.leveUpSelect))).toEqual([true, false, false]);
});

test('cards of the roster are looked at, or sold unless they defend', async () => {
  const roster = player.node('Canvas/roster').need(MainPetScene);
  const shown = pets(1, 2);
  shown[1]!.ST = 3;
  roster.setAllMonster(shown);
  await player.wait(0.1);
  const [first, second] = items('roster');
  await player.tap(second!);
  roster.mode = 1;
  roster.initList();
  await player.tap(first!);
  await player.tap(second!);
  await player.sees('无法选中在防守阵型中的怪物');
  expect(told).toEqual([
    ['look', 10002],
    ['sell', 10001],
  ]);
});
