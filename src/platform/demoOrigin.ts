/** Where an Android emulator finds the demo tenant of the machine it runs on. */
export const demoOrigin = 'http://10.0.2.2:4300';
