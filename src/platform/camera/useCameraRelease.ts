/** For a component that renders a camera. Android releases the camera by itself when its view goes. */
export function useCameraRelease() {}
