// Finds promises that nobody waits for, such as a question whose "yes" is taken for granted. The compiler reports a
// promise as a condition, but neither behind a "!" nor as a statement of its own.
import { join } from 'node:path';
import { SyntaxKind } from 'typescript/ast';
import * as is from 'typescript/ast/is';
import { checker, program } from './program.mjs';
import { report, root, sources } from './sources.mjs';

const isQuestion = (node) => is.isCallExpression(node) && /^(ask|confirm)$/.test(node.expression.getText());

const problems = [...sources.keys()].flatMap((path) => {
  const found = [];
  const visit = (node) => {
    const isNegation = is.isPrefixUnaryExpression(node) && node.operator === SyntaxKind.ExclamationToken;
    if (isNegation) found.push(node.operand);
    if (is.isExpressionStatement(node) && isQuestion(node.expression)) found.push(node.expression);
    node.forEachChild((child) => {
      visit(child);
    });
  };
  visit(program.getSourceFile(join(root, 'src', path)));

  const types = checker.getTypeAtLocation(found);
  return found
    .filter((_, index) => types[index].getSymbol()?.name === 'Promise')
    .map((node) => `src/${path} doesn't wait for ${node.getText()}: add await`);
});
report(problems);
