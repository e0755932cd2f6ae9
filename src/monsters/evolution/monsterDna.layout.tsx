import { at, Button, call, type NodeAttributes, ProgressBar, Spine, Sprite } from '#engine';
import { Bar, Picture } from '../../ui/look';
import { TAB } from '../detail/tab-size';
import { PAGE } from './dna';
import { monsterDNASkillItem as MonsterDNASkillItem } from './monsterDNASkillItem';
import { monsterDna as MonsterDna } from './monsterDna';

export const PAGE_HEIGHT = 420;

/** The small nodes: their signs, and where they lie around the big one. */
const small = [
  { sign: 'petIcon/LA_G', x: -132, y: 130 },
  { sign: 'petIcon/LA_T', x: 132, y: 130 },
  { sign: 'petIcon/LA_W', x: -132, y: -90 },
  { sign: 'petIcon/LA_F', x: 132, y: -90 },
];
const BIG = { x: 0, y: 20 };

/** What the pages are copies of. */
export function DnaPage() {
  return (
    <node name="page" active={false} width={TAB.width} height={PAGE_HEIGHT}>
      <MonsterDna
        small={small.map((_, index) => at(String(index + 1), MonsterDNASkillItem))}
        big={at(String(PAGE), MonsterDNASkillItem)}
        skill5_1={at('closed')}
      />
      {small.map((place) => (
        <Link {...place} />
      ))}
      {small.map(({ sign, x, y }, index) => (
        <DnaNode place={index + 1} side={index % 2} sign={sign} size={96} x={x} y={y} />
      ))}
      <node name="closed" {...BIG}>
        <Disc size={136} />
        <Picture image="ui/lock" width={52} height={58} />
      </node>
      <DnaNode place={PAGE} side={1} sign="goods/ui_10023" size={136} {...BIG} />
    </node>
  );
}

/** Leads from the big node to a small one. */
function Link({ x, y }: { x: number; y: number }) {
  const [dx, dy] = [x - BIG.x, y - BIG.y];
  return (
    <Picture
      image="ui/progress_track"
      x={BIG.x + dx / 2}
      y={BIG.y + dy / 2}
      width={Math.hypot(dx, dy)}
      height={14}
      angle={(Math.atan2(dy, dx) * 180) / Math.PI}
      opacity={150}
    />
  );
}

function Disc({ size }: { size: number }) {
  return (
    <node width={size * 0.9} height={size * 0.9}>
      <Sprite image="home/ring/button" />
      <Picture image="ui/frame_round" width={size} height={size} />
    </node>
  );
}

function DnaNode({
  place,
  side,
  sign,
  size,
  ...rest
}: NodeAttributes & { place: number; side: number; sign: string; size: number }) {
  return (
    <node name={String(place)} width={size} height={size} {...rest}>
      <Button click={[call(MonsterDNASkillItem, 'onSkillItemClick')]} />
      <MonsterDNASkillItem
        Type={place}
        lefyOrRigth={side}
        pro={at('bar', ProgressBar)}
        spine={at('risen', Spine)}
      />
      <Disc size={size} />
      <Picture image={sign} width={size * 0.56} height={size * 0.56} />
      <Bar name="bar" tone="green" y={-size / 2 - 8} width={size} height={20} />
      <node name="risen" active={false}>
        <Spine path="Spine/levelupshine/levelupshine" />
      </node>
    </node>
  );
}
