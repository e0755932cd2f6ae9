import { Arrange, type Children, DragonBones, Sprite } from '#engine';
import { Picture, Text } from '../../ui/look';

/** What shines behind a monster that was drawn. */
export function Glow({ name }: { name: string }) {
  return (
    <node name={name} y={20} scale={2}>
      <DragonBones path="allBones/chouGuaiTX/chouGuaiTX" />
    </node>
  );
}

export function NameRibbon() {
  return (
    <node name="Name_BG" y={238} width={380} height={80}>
      <Sprite image="ui/ribbon_win" />
      <Text name="name" look="title" y={8} width={250} height={44} />
    </node>
  );
}

/** The monster stands on it as "dragonBones", above its stars. */
export function Pedestal({ children }: { children: Children }) {
  return (
    <node name="Dizuo_BG" y={-98}>
      <Picture image="altar/pedestal" y={-8} scale={1.2} />
      <node name="dragonBones" y={56} scale={1.2}>
        {children}
      </node>
      <node name="ItemWhiteLayout" y={-106}>
        <Arrange gapX={2} fits />
        {[1, 2, 3, 4, 5, 6].map((star) => (
          <Picture name={`ui_ability_star${star}`} image="ui/star" width={44} height={44} />
        ))}
      </node>
    </node>
  );
}
