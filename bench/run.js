import { runnerImport } from 'vite';

const { module } = await runnerImport('./bench/bench.ts');
await module.bench();
