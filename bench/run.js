import { runnerImport } from 'vite';

// They work while they are being imported: the game loads its layouts as it runs.
await runnerImport(`./bench/${process.argv[2]}.ts`);
