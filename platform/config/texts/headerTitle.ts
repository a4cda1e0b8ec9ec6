/**
 * Holds short titles for screens such as the profile, adding cash and referrals.
 */
export const headerTitle = {
  myProfile: 'My Profile',
  updateProfile: 'Update Profile',
  editProfile: 'Edit Profile',
  addCash: 'Add Cash',
  addEmail: 'Add Email',
  guide: 'Guide/Help',
  earnCash: 'Earn Money',
  referral: 'Refer & Earn',
  myGames: 'My Games',
} as const;
