import { Arrange, at, type Call, type NodeAttributes, Sprite, Toggle, ToggleGroup } from '#engine';
import { Picture, Text } from '../look';

/** All, and the rarities of monsters from the highest on. */
const CHOICES = [-1, 3, 2, 1, 0];

/** Choose what rarity of monsters a list shows. `change` makes the call for one of them; -1 stands for all. */
export function RarityToggles({ change, ...place }: NodeAttributes & { change: (rarity: string) => Call }) {
  return (
    <node name="rarities" {...place}>
      <ToggleGroup />
      <Arrange gapX={6} fits />
      {CHOICES.map((rarity) => (
        <node name={String(rarity)} width={84} height={44}>
          <Sprite image="ui/tab_off" />
          <Toggle mark={at('mark')} on={rarity === -1} click={[change(String(rarity))]} />
          <Picture name="mark" image="ui/tab_on" width={84} height={44} />
          {rarity === -1 ? (
            <Text look="button" size={20} y={2} width={68} height={30} textKey="PetScene.qbu" />
          ) : (
            <Picture image={`monsterFrame/MFPRO_${rarity}`} y={2} scale={0.7} />
          )}
        </node>
      ))}
    </node>
  );
}
