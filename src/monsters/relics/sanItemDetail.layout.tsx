/*
 * Draws a relic with its places in a circle, for every possible number of places at once.
 * sanItemDetail turns on the one set that has as many places as the relic and fills it; the others
 * stay hidden. Taps go to sanItemMain with the number of the place, also while the dialog has
 * borrowed the relic.
 */
import { at, call, Label, Mask, type NodeAttributes, Sprite } from '#engine';
import { Picture, PictureButton, Text } from '../../ui/look';
import { sanItemDetail as SanItemDetail } from './sanItemDetail';
import { sanItemMain } from './sanItemMain';
import { sanItemSelTips as SanItemSelTips } from './sanItemSelTips';
import { sanItemShadowBgEffect as SanItemShadowBgEffect } from './sanItemShadowBgEffect';
import { sanItemSlot as SanItemSlot } from './sanItemSlot';
import { sanItemSlotSet as SanItemSlotSet } from './sanItemSlotSet';

/** How many units a relic can have. */
const COUNTS = [3, 4, 5, 6];
/**
 * With the mark's half width of 43 the circle reaches 183 from the middle, just inside the 185
 * that half of Detail's width gives.
 */
const RADIUS = 140;
/**
 * Six places lie 140 apart, so buttons of 74 leave 66 between them.
 */
const SLOT = 74;
const SIZE = { width: SLOT, height: SLOT };

/** A relic with its units around it. */
export function RelicDetail(place: NodeAttributes) {
  return (
    <node name="Detail" width={370} height={400} {...place}>
      <SanItemDetail
        iconSp={at('relic/icon', Sprite)}
        slotSetList={COUNTS.map((count) => at(String(count), SanItemSlotSet))}
      />
      <Picture image="ui/glow" width={360} height={360} />
      <node name="relic">
        <SanItemShadowBgEffect spriteNode={at('icon')} mask={at('shine', Mask)} light={at('shine/light')} />
        <Picture name="icon" image="sanItem/S_1" width={150} height={150} />
        <node name="shine">
          <Mask />
          <Picture name="light" image="ui/white" width={260} height={34} angle={25} opacity={130} />
        </node>
      </node>
      {COUNTS.map((count) => (
        <SlotSet count={count} />
      ))}
    </node>
  );
}

function SlotSet({ count }: { count: number }) {
  // Counted from 1, like the names of the nodes and the argument of the clicks; the list of slots
  // counts from 0, and point takes 1 off.
  const places = Array.from({ length: count }, (_, index) => index + 1);
  return (
    <node name={String(count)} active={false}>
      <SanItemSlotSet
        slots={places.map((index) => at(String(index), SanItemSlot))}
        selSp={at('mark', SanItemSelTips)}
      />
      {places.map((index) => (
        <Slot index={index} angle={(index - 1) / count} />
      ))}
      <node name="mark" active={false} width={SLOT + 12} height={SLOT + 12}>
        <Sprite image="ui/select_frame" />
        <SanItemSelTips />
      </node>
    </node>
  );
}

/** `angle` is a share of the full turn, from the top on. */
function Slot({ index, angle }: { index: number; angle: number }) {
  // Sine for x and cosine for y make the places run clockwise from the top. The second of four has
  // angle 1/4, a turn of a quarter circle, and lies at x 140, y 0, on the right.
  const turn = 2 * Math.PI * angle;
  return (
    <node name={String(index)} x={RADIUS * Math.sin(turn)} y={RADIUS * Math.cos(turn)} {...SIZE}>
      <SanItemSlot
        lockBtn={at('lock')}
        activeBtn={at('add')}
        upLevelBtn={at('unit')}
        iconSp={at('unit/icon', Sprite)}
        unitLevelLabel={at('unit/level', Label)}
        canUpLevel={at('rises')}
      />
      <PictureButton
        {...SIZE}
        name="lock"
        image="ui/frame_0"
        click={call(sanItemMain, 'onClickLockSanUnit', String(index))}
      >
        <Picture image="ui/lock" width={38} height={38} />
      </PictureButton>
      <PictureButton
        {...SIZE}
        name="add"
        image="ui/frame_1"
        click={call(sanItemMain, 'onClickActiveSanUnit', String(index))}
      >
        <Picture image="ui/plus" width={40} height={40} />
      </PictureButton>
      <PictureButton
        {...SIZE}
        name="unit"
        image="ui/frame_3"
        click={call(sanItemMain, 'onClickUpLevel', String(index))}
      >
        <Picture name="icon" width={48} height={48} />
        <Text name="level" look="picture" size={17} y={-26} width={SLOT} height={22} />
      </PictureButton>
      <Picture name="rises" image="ui/arrow_up" active={false} x={26} y={26} width={28} height={28} />
    </node>
  );
}
