import { at, call, DragonBones, Label, Sprite } from '#engine';
import { CloseButton, Picture, Popup } from '../../ui/look';
import { Glow, NameRibbon, Pedestal } from './pedestal.layout';
import { showDragonMonster as ShowDragonMonster } from './showDragonMonster';

export default (
  <Popup name="showDragonMonster">
    <ShowDragonMonster
      dragonBones={at('Dizuo_BG/dragonBones', DragonBones)}
      nameLabel={at('Name_BG/name', Label)}
      logSp={at('rarity', Sprite)}
      logSpFrame={[0, 1, 2, 3].map((rarity) => `monsterFrame/MFPRO_${rarity}`)}
      ItemWhiteLayout={at('Dizuo_BG/ItemWhiteLayout')}
      Guangmang_BG={at('Guangmang_BG', DragonBones)}
    />
    <Glow name="Guangmang_BG" />
    <NameRibbon />
    <Pedestal>
      <DragonBones />
    </Pedestal>
    <Picture name="rarity" x={-150} y={150} />
    <CloseButton x={230} y={240} click={call(ShowDragonMonster, 'clicl_btn')} />
  </Popup>
);
