// Each returns the message for a form's field, or '' for a value that passes.

const emailPattern = /^[a-z0-9._%+-]+@[a-z0-9.-]+\.[a-z]{2,4}$/i;

/** An empty address passes. */
export const emailError = (email: string) => (!email || emailPattern.test(email) ? '' : 'Invalid email address');

export const mobileError = (mobile: string) => (/^\d{10}$/.test(mobile) ? '' : 'Must be 10 digit');
