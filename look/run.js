import { runnerImport } from 'vite';

const { module } = await runnerImport('./look/look.ts');
process.exitCode = await module.takePictures(process.argv.slice(2));
