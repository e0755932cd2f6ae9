import type { Component } from '#engine';
import { dymaicLoader } from '../core/common/dymaicLoader';
import type { lowPromptBox } from '../ui/boxes/lowPromptBox';

/** A toast for a panel of the tutorial. Those lie above all scenes, and would hide any other. */
export async function tell(panel: Component, text: string): Promise<void> {
  const toast = await dymaicLoader.instance.load('prefabs/lowPromptBox', panel);
  if (!toast) return;
  panel.node.parent?.add(toast);
  toast.need<lowPromptBox>('lowPromptBox').set_label_content(text);
}
