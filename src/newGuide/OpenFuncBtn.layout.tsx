import { at, Button, type Children, call, Label, type NodeAttributes, Sprite } from '#engine';
import { Picture, Text } from '../ui/look';
import { OpenFuncBtn } from './OpenFuncBtn';

/** The next feature as a part of other layouts. */
export function NextFeature({ children, ...place }: NodeAttributes & { children?: Children }) {
  return (
    <node width={76} height={76} {...place}>
      <OpenFuncBtn icon={at('icon', Sprite)} label={at('level', Label)} />
      <Button click={[call(OpenFuncBtn, 'onClick')]} />
      <Picture image="home/menu/plate" y={8} width={62} height={62} />
      <Picture name="icon" y={10} width={46} height={46} />
      <Picture image="ui/pill" y={-25} width={76} height={24} />
      <Text name="level" look="picture" size={14} y={-24} width={68} height={20} />
      {children}
    </node>
  );
}
