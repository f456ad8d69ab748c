/** Placeholder in a module's table for a screen that isn't built yet. Remove it with its last use. */
export const comingSoon = () => require('./ComingSoon').ComingSoon;
