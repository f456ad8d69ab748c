import { emailError, mobileError } from '@/core/values/contact';

/** `gender` and `rate` are 0 until chosen. */
export const emptyFeedback = { name: '', mobile: '', age: '', email: '', gender: 0, rate: 0 };
/** The comments are undefined until edited, and only then checked. */
export type Feedback = typeof emptyFeedback & { comments?: string };

const maxAge = 120;

/** The message of each field; '' for one that passes. */
export const errorsOf = ({ name, mobile, age, email, gender, rate, comments }: Feedback) => ({
  name: name ? '' : "Can't be empty",
  mobile: mobileError(mobile),
  age: age && age.length <= 3 && Number(age) < maxAge ? '' : 'Invalid age',
  email: emailError(email),
  gender: gender ? '' : 'Choose gender',
  rate: rate ? '' : 'Please rate us!!',
  comments: comments === '' ? "Can't be empty" : '',
});

/** The messages of the e-mail, the comments and any age up to the maximum are only hints. */
export function canSend(feedback: Feedback) {
  const { name, mobile, gender, rate } = errorsOf(feedback);
  return !(name || mobile || gender || rate || Number(feedback.age) > maxAge);
}

/** The body of `quick_feedback_insert`. Unlike a missed sale, it has the age as text and names no store. */
export const feedbackBody = (feedback: Feedback) => ({
  customer_name: feedback.name,
  customer_guid: '',
  the_gender: feedback.gender,
  mobile_number: feedback.mobile,
  the_age: feedback.age,
  email_id: feedback.email,
  the_comments: feedback.comments ?? '',
  feedback_rate: feedback.rate,
  store_code: '',
  facility_guid: '',
});
