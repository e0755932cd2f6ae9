import { Arrange, at, type NodeAttributes, Sprite, type TextKey } from '#engine';
import { attackKinds } from '../../../ui/cells/cell-look';
import { Picture, Text } from '../../../ui/look';

const heights = [0, 1, 2];

/** Where a component with `Traits` finds the marks: the stats stand in `stats`, the heights in `heights`. */
export function traitFields(stats: string, marks: string) {
  return {
    attrSpArray: [0, 1, 2, 3].map((stat) => at(`${stats}/${stat}/grade`, Sprite)),
    attrSpriteFrame: [1, 2, 3, 4, 5].map((grade) => `monsterFrame/MFGRADE_${grade}`),
    flyHeightSprite: heights.map((height) => at(`${marks}/moves/marks/${height}`)),
    attackHeightSprite: heights.map((height) => at(`${marks}/reaches/marks/${height}`)),
    attackOrMagicSp: at(`${stats}/0/sprite_1`, Sprite),
    attackOrMagicSpriteFrame: attackKinds,
  };
}

/** How high a monster moves, and all heights that it can attack. */
export function Heights(place: NodeAttributes) {
  return (
    <node name="heights" {...place}>
      <HeightRow name="moves" textKey="PetScene.fxgd" />
      <HeightRow name="reaches" textKey="PetScene.gjgd" y={-62} />
    </node>
  );
}

function HeightRow({ textKey, ...place }: NodeAttributes & { textKey: TextKey }) {
  return (
    <node {...place}>
      <Text look="note" size={15} y={25} width={120} height={20} textKey={textKey} />
      <node name="marks" height={32}>
        <Arrange gapX={2} fits />
        {heights.map((height) => (
          <Picture name={String(height)} image={`monsterFrame/MFFH_${height}`} width={32} height={32} />
        ))}
      </node>
    </node>
  );
}

/** The icons of health, physical and magic defence; that of attack depends on its kind. */
export const statIcons = ['', 'petIcon/LA_T', 'petIcon/LA_W', 'petIcon/LA_F'];
