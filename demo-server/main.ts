import { demoPassword, demoUsers } from './modules/organisation/data';
import { startDemo } from './server/server';
import { appKeys } from './server/tenants';

const port = Number(process.env.PORT || 4300);

startDemo({ port, webRoot: process.env.WEB_ROOT }).then(
  ({ url }) => {
    console.log(`
  ${process.env.APP_URL || url}

  App keys   ${Object.keys(appKeys).join(', ')}
             any suffix, as in demo-bpm-mine, opens a fresh copy
  Users      ${Object.keys(demoUsers).join(', ')}
  Password   ${demoPassword}
`);
  },
  (error: NodeJS.ErrnoException) => {
    const isTaken = error.code === 'EADDRINUSE';
    console.error(isTaken ? `Port ${port} is in use. Set PORT to a free one.` : error.message);
    process.exit(1);
  },
);
