/*
 * Checks how the device type, client kind and test mode follow from where the game runs. Each row
 * describes a place, which becomes the host before the three functions are asked.
 */
import { expect, test } from 'vitest';
import { FakeShell } from '../../../test/fake-shell';
import { NodeHost, type NodeHostOptions } from '../../../test/node-host';
import { setHost } from '../../engine/platform/current-host';
import { getDeviceType, getIsInTest, getSelectServer } from './device';

const android = new FakeShell({ files: ['999.txt'] });
/**
 * Has the marker file too, which shows that the file alone does not switch on test mode: the
 * system must be Android.
 */
const iphone = new FakeShell({ system: 'ios', files: ['999.txt'] });

// Device and client kind are independent: an iPhone gives device 1 both in the app and in the
// browser, but client 2001 in the app and 1001 in the browser. An address with h5 also gives 1001,
// without a phone browser.
test.each<{ place: Partial<NodeHostOptions>; device: number; client: number; isInTest: boolean }>([
  { place: { shell: android }, device: 2, client: 2001, isInTest: true },
  { place: { shell: iphone }, device: 1, client: 2001, isInTest: false },
  { place: { phoneBrowser: 'ios' }, device: 1, client: 1001, isInTest: false },
  { place: { phoneBrowser: 'other' }, device: 3, client: 1001, isInTest: false },
  { place: { address: 'https://game.example/h5/' }, device: 3, client: 1001, isInTest: false },
  { place: {}, device: 3, client: 2001, isInTest: false },
])('device $device, client kind $client', ({ place, device, client, isInTest }) => {
  const request = () => Promise.reject(new Error('offline'));
  setHost(new NodeHost({ now: () => 0, random: () => 0, request, ...place }));
  expect([getDeviceType(), getSelectServer(), getIsInTest()]).toEqual([device, client, isInTest]);
});
