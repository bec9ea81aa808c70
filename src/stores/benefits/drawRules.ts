/** The rules of the daily draw, as the rules screen shows them. */
export const drawRules = (termsLink: string) => ({
  title: 'Daily Draw Rules',
  sections: [
    {
      title: '1. Who can join',
      content: [
        'You study at the partner campus and have verified your campus e-mail address.',
        'Your profile is approved and follows the community guidelines.',
        'You have invited at least one fellow student.',
      ],
    },
    {
      title: '2. What your friend has to do',
      content: [
        'Sign up with your invitation.',
        'Be a verified student of the same campus.',
        'Pass verification and moderation.',
        'Not have come by somebody else’s invitation already.',
        'Friends who are members already count too.',
      ],
    },
    {
      title: '3. Better odds',
      content: [
        'Three invited friends triple your chances.',
        'Five invited friends give you five times the chances.',
        'Your invitations keep counting every day.',
      ],
    },
    {
      title: '4. When the draw runs',
      content: ['Every day, from 5:01 PM to 5:00 PM the next day.'],
    },
    {
      title: '5. How to enter',
      content: ['Stay active: like the profiles you are interested in.', 'One like is enough.'],
    },
    {
      title: '6. Prizes',
      content: [
        'One grand prize of $500.',
        'Ten prizes of $100, in cash or as gift cards.',
        'Ten prizes of $50, in cash or as gift cards.',
        'Voziz to spend in the app.',
      ],
    },
    {
      title: '7. Where to see the winners',
      content: ['We list them every day in our official channel in the app.'],
    },
    {
      title: '8. How you get your prize',
      content: [
        'Our partner sends a link to your e-mail address.',
        'The address has to be verified first.',
      ],
    },
    {
      title: '9. Until when you can claim it',
      content: ['Claim your prize before the next day’s draw begins.', 'After that it expires.'],
    },
    {
      title: '10. For a limited time',
      content: ['This promotion does not run for ever.'],
    },
    {
      title: '11. The fine print',
      content: [
        'Whoever breaks the rules can be disqualified.',
        'Our decisions are final.',
        'Void where prohibited by law.',
        'By joining you accept these rules and their updates.',
      ],
    },
  ],
  footer: {
    footerText:
      'By taking part you accept the rules of the draw.\n<b>Note:</b>\u00a0the rules may change at any time.',
    footerLink: termsLink,
    footerLinkTitle: 'Boring legal document',
  },
});
