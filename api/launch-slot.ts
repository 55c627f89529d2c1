type Launch = () => Promise<boolean>;

let launch: Launch = async () => false;

/** The launch lives on a higher floor; it leaves itself here for pages that run it again. */
export function setLaunchAppCallback(callback: Launch) {
  launch = callback;
}

export const launchApp = () => launch();
