import { at, Button, type Children, call, Label, type NodeAttributes, Sprite } from '#engine';
import { Picture, Text } from '../ui/look';
import { OpenFuncBtn } from './OpenFuncBtn';

/** The next feature as a part of other layouts. */
export function NextFeature({ children, ...place }: NodeAttributes & { children?: Children }) {
  return (
    <node width={92} height={92} {...place}>
      <OpenFuncBtn icon={at('icon', Sprite)} label={at('level', Label)} />
      <Button click={[call(OpenFuncBtn, 'onClick')]} />
      <Picture image="home/menu/plate" y={6} width={80} height={80} />
      <Picture name="icon" y={10} width={58} height={58} />
      <Text name="level" look="picture" size={16} y={-34} width={110} height={24} />
      {children}
    </node>
  );
}
