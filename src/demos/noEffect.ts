/** The handler of a mock-up's control that is only there to be looked at. */
export const noEffect = () => {};
