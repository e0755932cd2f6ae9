import { runnerImport } from 'vite';

// It measures while it is being imported: the game loads its layouts as it runs.
await runnerImport('./bench/bench.ts');
