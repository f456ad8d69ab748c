import { join } from 'node:path';
import { API } from 'typescript/sync';
import { root } from './sources.mjs';

const api = new API({ cwd: root });
export const { fileNames, options } = api.parseConfigFile(join(root, 'tsconfig.json'));

/** The whole program as the compiler sees it. */
export const { program, checker } = api.createProgram(fileNames, options).getProject();
