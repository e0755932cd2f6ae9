import { at, Button, Clips, call, clip, Label, type NodeAttributes, Sprite, type TextKey } from '#engine';
import { Canvas, Game } from '../../core/scene';
import { Backdrop, Picture, Text } from '../../ui/look';
import { TechCenter as TechCenterClass } from './TechCenter';
import { techGsInfoLayer } from './techGsInfoLayer';
import { techInfoLayer } from './techInfoLayer';
import { techItem as TechItem } from './techItem';
import { techMangement as TechMangement } from './techMangement';
import { techZcInfoLayer } from './techZcInfoLayer';
import { TechTree } from './tree.layout';
import { conquest, development, monsters } from './tree-plans';
import { upgradeSkill } from './upgradeSkill';
import { TechPanel } from './upgradeSkill.layout';

declare module '#engine' {
  interface Scenes {
    TechCenter: true;
  }
}

/** A star that rises and fades, again and again. */
function Spark({ seconds, ...place }: NodeAttributes & { seconds: number }) {
  const rise = clip('rise', { 0: { y: 0, opacity: 255 }, [seconds]: { y: 70, opacity: 0 } }, { loop: true });
  return (
    <node {...place}>
      <node scale={0.5}>
        <Sprite image="ui/sparkle" />
        <Clips clips={[rise]} playOnShow />
      </node>
    </node>
  );
}

const bob = clip(
  'runUpDown',
  { 0: { y: 0 }, 0.8: { y: 10, ease: 'sineInOut' }, 1.6: { y: 0, ease: 'sineInOut' } },
  { loop: true },
);

function BranchButton({ image, title, ...place }: NodeAttributes & { image: string; title: TextKey }) {
  return (
    <node width={230} height={330} y={40} {...place}>
      <TechItem
        sp={at('banner', Clips)}
        lizi={at('sparks')}
        lockNode={at('lock')}
        lockLabel={at('lock/text', Label)}
        btn={at('.', Button)}
      />
      <Button click={[call(TechItem, 'onCilckBtn')]} interactable={false} />
      <node name="banner">
        <Clips clips={[bob]} />
        <Picture image={image} />
        <Text look="title" y={-176} width={220} height={44} textKey={title} />
      </node>
      <node name="sparks" active={false}>
        {[-80, -30, 30, 80].map((x, index) => (
          <Spark x={x} y={40 * (index % 2) - 60} seconds={1.1 + 0.3 * index} />
        ))}
      </node>
      <node name="lock" active={false}>
        <Picture image="ui/lock" scale={1.6} y={10} />
        <Text name="text" look="picture" y={-50} width={220} height={34} />
      </node>
    </node>
  );
}

export default (
  <node>
    <Canvas>
      <TechCenterClass
        techLayer={at('techLayer', TechMangement)}
        techInfoLayer={at('techInfoLayer', techInfoLayer)}
        techGsInfoLayer={at('techGsInfoLayer', techGsInfoLayer)}
        techZcInfoLayer={at('techZcInfoLayer', techZcInfoLayer)}
        upgradeSkill={at('upgradeSkill', upgradeSkill)}
      />
      <node name="techLayer" width={960} height={640}>
        <TechMangement techItem={[1, 2, 3].map((branch) => at(`branch${branch}`, TechItem))} />
        <Backdrop image="home/tech/background" />
        <BranchButton
          name="branch1"
          x={-280}
          image="home/tech/branch1"
          title={['发展', '發展', 'Development']}
        />
        <BranchButton name="branch2" image="home/tech/branch2" title={['怪兽', '怪獸', 'Monsters']} />
        <BranchButton name="branch3" x={280} image="home/tech/branch3" title={['征服', '征服', 'Conquest']} />
      </node>
      <TechTree name="techInfoLayer" as={techInfoLayer} plan={development} />
      <TechTree name="techGsInfoLayer" as={techGsInfoLayer} plan={monsters} />
      <TechTree name="techZcInfoLayer" as={techZcInfoLayer} plan={conquest} />
      <TechPanel />
    </Canvas>
    <Game />
  </node>
);
