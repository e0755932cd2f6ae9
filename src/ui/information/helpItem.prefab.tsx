/*
 * Stacks a section in a column: the title comes first, and the lines that `initData` adds follow
 * below it.
 */
import { Arrange, at, Label, prefab } from '#engine';
import { Text } from '../look';
import { helpItem as HelpItem } from './helpItem';

export default (
  <node name="helpItem" width={560}>
    <Arrange as="column" gapY={6} fits />
    <HelpItem helpRichText={prefab('prefabs/helpRichText')} titleLabel={at('title', Label)} />
    <Text name="title" look="heading" size={24} align="left" width={560} />
  </node>
);
