/** Scaffold: stands in a module's table for a screen that isn't built yet. It goes when the last screen stands. */
export const comingSoon = () => require('./ComingSoon').ComingSoon;
