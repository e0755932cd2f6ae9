/*
 * Builds one seat of an altar and binds its nodes to the component that fills it and answers taps.
 * What tells of the guest lies under `hiddenNode`, so a single switch hides it all. The pedestal,
 * the effect, the bar and the icon lie outside, because an empty or toppled seat needs them too.
 */
import { at, Button, call, DragonBones, Label, ProgressBar, Sprite } from '#engine';
import { Bar, Box, Picture, Text } from '../../ui/look';
import { petCarItem as PetCarItem } from './petCarItem';

export const SEAT = { width: 212, height: 330 } as const;

/**
 * Two arrays are read by index. `spIconSpriteFrame` must follow the order of `actions` in the
 * component, so 'feed', at index 1, gets `altar/feed`; `taiziSpriteFrame` has the whole pedestal
 * at 0 and the ruin at 1. The component sets the icon's place and picks one arrow: left beside a
 * guest, down over an empty seat.
 */
export default (
  <node name="petCarItem" {...SEAT}>
    <PetCarItem
      monster={at('hiddenNode/monster', DragonBones)}
      hiddenNode={at('hiddenNode')}
      countLabel={at('hiddenNode/card/sun', Label)}
      levelLabel={at('hiddenNode/card/level', Label)}
      nameLabel={at('hiddenNode/card/name', Label)}
      header={at('hiddenNode/card/head', Sprite)}
      spIconBG={at('spIconBG')}
      spIcon={at('spIconBG/icon', Sprite)}
      spIconSpriteFrame={['altar/expel', 'altar/feed', 'altar/place', 'altar/restore', 'altar/take_back']}
      rowLeft={at('spIconBG/rowLeft')}
      rowDown={at('spIconBG/rowDown')}
      progressBar={at('progressBar', ProgressBar)}
      taizi={at('taizi', Sprite)}
      taiziSpriteFrame={['altar/pedestal', 'altar/ruin']}
      bone={at('bone', DragonBones)}
    />
    <Picture name="taizi" />
    <node name="bone">
      <DragonBones />
    </node>
    <node name="hiddenNode">
      <node name="monster" y={2}>
        <DragonBones />
      </node>
      <Box name="card" kind="board" y={-150} width={196} height={60}>
        <Picture name="head" x={-70} width={42} height={42} />
        <Picture image="ui/frame_head" x={-70} width={50} height={50} />
        <Text name="name" look="light" bold size={16} x={26} y={12} width={130} height={22} align="left" />
        <Text name="level" look="light" size={15} x={-12} y={-12} width={54} height={20} align="left" />
        <Picture image="goods/ui_10004" x={28} y={-12} width={22} height={22} />
        <Text name="sun" look="picture" size={15} x={68} y={-12} width={52} height={20} align="left" />
      </Box>
    </node>
    <Bar name="progressBar" tone="green" y={-50} width={130} height={22} />
    <node name="spIconBG" width={76} height={76}>
      <Button click={[call(PetCarItem, 'click_icon')]} />
      <Picture name="rowLeft" image="altar/arrow" x={-42} angle={-90} />
      <Picture name="rowDown" image="altar/arrow" y={-42} />
      <Picture image="altar/bubble" />
      <Picture name="icon" y={3} />
    </node>
  </node>
);
