import { startDemo } from './server/server';
import { appKeys } from './server/tenants';

startDemo({ port: Number(process.env.PORT || 4300), webRoot: process.env.WEB_ROOT }).then(
  ({ url }) => {
    console.log(`
  ${process.env.APP_URL || url}

  App keys   ${appKeys.join(', ')}
             any ending, such as ${appKeys[0]}-mine, opens a fresh copy
  Users      manager@demo.test, staff@demo.test
  Password   demo
`);
  },
  (error: Error) => {
    console.error(error.message);
    process.exit(1);
  },
);
