/** Every colour name that screens may ask for, by hue. */
export const COLOR_KEYS = {
  // biome-ignore format: a list of words
  white: [
    'white', 'white6', 'white2', 'white3', 'white4', 'white5', 'white7', 'white8', 'white9',
    'white10', 'white11', 'white12', 'white13', 'white14', 'white15', 'white16', 'white17',
    'white18', 'white19', 'white20', 'white21', 'white22', 'white23', 'white24', 'white25',
    'white26', 'white27', 'white28', 'white29', 'white30', 'floralWhite', 'pearl', 'alabaster',
    'smoke', 'white1',
  ],
  // biome-ignore format: a list of words
  green: [
    'contestGreen', 'green1', 'green2', 'green3', 'green4', 'green5', 'green6', 'green7', 'green8',
    'green9', 'green10', 'green12', 'green11', 'green13', 'green14', 'green15', 'green16',
    'green17', 'green18', 'green19', 'green21', 'green22', 'green23', 'green24', 'green25',
    'green26', 'green27', 'green28', 'green29', 'green30', 'green31', 'green32', 'green33',
    'green34', 'green35', 'green36', 'green37', 'green38', 'green39', 'green40', 'green41',
    'green42', 'green43', 'green44', 'green45', 'green48', 'green46', 'green47', 'green49',
    'textGreen', 'tagGreen', 'tagGreenLight', 'paymentSuccessGreen', 'mintGreen1',
    'contestSuccessDash', 'greenReward', 'shadeGreen', 'hintGreen', 'shadeGreen2', 'teal',
    'defaultGreenBtn', 'successGreen', 'darkFern', 'camarone', 'funGreen', 'springGreen',
    'mintGreen', 'ypsDark', 'yps', 'ypsLight', 'messageSuccess', 'green', 'couponApplied',
    'greenMedium', 'darkGreen', 'cardUserSelected', 'switchTrackColorActive', 'selectedPlayerBg',
    'matchCardLineUpIcon', 'radioChecked', 'whatsappBg', 'linearGradiantGreen1',
    'linearGradiantGreen2', 'dailyCardTop', 'dailyCardBottom', 'radioCheckedGreen',
  ],
  // biome-ignore format: a list of words
  ink: [
    'black', 'night', 'black1', 'black3', 'black4', 'black5', 'black6', 'black7', 'black8',
    'black9', 'black10', 'black11', 'black12', 'black13', 'black14', 'black15', 'black16',
    'black17', 'black18', 'thumbnailBlack', 'blackLight', 'textPrimaryDark', 'lightBlack',
    'txtColor', 'textPrimary', 'textPrimaryMedium', 'matchAnalysisPlayersText', 'teamRank',
    'updateAppTitle', 'latestFeaturesText', 'highlightRecommendedText', 'inlinePlayAlongTitle',
    'contestDetailContestName', 'arrowButton',
  ],
  // biome-ignore format: a list of words
  ground: [
    'portfolioBg', 'BG', 'bodyColor', 'headerColor', 'velocast_bg', 'mulledWine', 'mulledWine40',
    'valhalla', 'haiti', 'jacarta', 'modalBg', 'tdsBox', 'errorBackground', 'background',
    'defaultHeader', 'statusBar', 'contestInfoBox', 'noteBoxBorder', 'withdrawalBg',
    'modalBackGround', 'inputBoxBg', 'errorInputBoxBg', 'withdrawlLockedBG', 'paymentMethodBG',
    'payCardBG',
  ],
  // biome-ignore format: a list of words
  orange: [
    'contestYellow', 'orange5', 'orange1', 'orange2', 'lightOrange', 'darkOrange', 'orange',
  ],
  // biome-ignore format: a list of words
  red: [
    'contestRed', 'wildWatermelon', 'red1', 'red2', 'red3', 'red4', 'red5', 'red6', 'red7', 'red8',
    'red9', 'red10', 'red11', 'selectableError', 'delay', 'pinkRed', 'chestnutRose', 'bitterSweet',
    'bitterSweetBg', 'errorColor', 'errorColorMuted', 'inputBoxBorderError',
    'inputBoxBorderErrorWashed', 'messageDanger', 'logout', 'red', 'startingBadgeColor',
    'abandoned', 'abandonedOverlay', 'matchCardLiveCta', 'timerColorContestDetails',
    'clearPromoButton', 'contestBottomBarBadge', 'errorText',
  ],
  // biome-ignore format: a list of words
  line: [
    'divider', 'divider1', 'influencer_user_border', 'bottomBarBorder', 'colorBoxBorderNormal',
    'inputBoxBorder', 'horizontalRule', 'textInputBorder', 'lightButtonBorder', 'listSeparator',
    'uploadWidgetBorder', 'feedBackBorder', 'lightDivider', 'separator', 'moreSeperator',
    'myTeamListRowSeparator', 'contestButtonBorder', 'contestButtonBorderDisabled',
    'addCashModalSeprator', 'announcemnetBorder', 'marketingBannerBorder', 'addTeamBorder',
    'buttonDiabledBorder', 'matchAnalysisSeperator', 'suggestionInputBottomBorder',
    'emptyPlaceholderBorder', 'downloadButtonBorder', 'dashedBorderColor', 'modalButtonBorder',
    'textInputBottomBorder', 'cardTextBorder', 'inputBorder', 'inlinePlayAlongSeprater',
    'switchButtonBorder', 'dividerLine', 'upcomingBallBorder', 'quizBorder', 'statBorder',
    'dailyBorder', 'paymentBGLine', 'separatorDash',
  ],
  // biome-ignore format: a list of words
  grey: [
    'myTeamListRowText', 'tncLabel', 'gray', 'grey1', 'grey2', 'grey3', 'grey4', 'grey5', 'grey6',
    'grey7', 'grey8', 'grey9', 'grey10', 'grey11', 'grey12', 'grey13', 'grey15', 'grey15_op',
    'grey16', 'grey17', 'grey18', 'grey19', 'grey22', 'grey23', 'grey_op10', 'gray_op11',
    'gray_op12', 'gray23', 'grey243', 'grey243_op', 'grey244', 'recentMatchStatGrey', 'bonusText',
    'grey24', 'grey25', 'grey26', 'user_profile_text', 'default_user_bg', 'default_user_border',
    'grayOpacity', 'concrete', 'snuff', 'silver', 'alto', 'alto1', 'alto2', 'charcoal',
    'lightishgray', 'lightgray', 'lightestgray', 'colorTextMuted', 'mute', 'inputBoxTextColor',
    'placeHolder', 'navBarSecondaryText', 'promoBackground', 'promoSecondLine', 'feedBackSubHeader',
    'secondaryText', 'modalDescriptionDown', 'textSecondary', 'textTertiary', 'skipColor',
    'matchAnalysisGreyText', 'winnerTableMuteText', 'myTeamListAnalysisText', 'headerSubtitle',
    'matchHeaderVSLabel', 'tabTextColor', 'contestBottomBannerGrey', 'contestDetailLabel',
    'noContestMsg', 'borderLighterGrey', 'separatorLightGray', 'dashContest', 'filterText',
    'textLightGrey', 'greyLightBackground', 'cancelButtonText', 'cardLightGreyBannerBG',
    'headerLightGreyBG', 'borderGrey', 'playerStatsTitleBarGrey', 'playerStatsTitleBarText',
  ],
  // biome-ignore format: a list of words
  brown: [
    'skin1', 'brown1', 'brown2', 'brown3', 'brown4', 'brown5', 'brown6', 'lightBrown', 'darkBrown',
    'brownWithOpacity', 'mud', 'cocoaBean', 'espresso', 'bleachCedar', 'beanRed', 'bleachedCedar',
  ],
  // biome-ignore format: a list of words
  panel: [
    'BGTransparent', 'tdsFooter', 'tdsBreakCard', 'contestHeader', 'disabled',
    'influencer_profile_text', 'influencer_user_bg', 'drawerTintColor', 'transparent',
    'itemBackground', 'uploadWidgetBackground', 'feedBackBackground', 'matchOverColor',
    'modalBoderColor', 'modalRowBackground', 'contestBackground', 'contestDefault',
    'cardTextBackground', 'matchAnalysisTopBar', 'matchAnalysisBackground',
    'myTeamListHeaderBackground', 'contestInningBackground', 'languageChangeBackColor',
    'prizeStructureBackground', 'announcemnetBackground', 'teamPreviewBoder',
    'playerNameBackground', 'switchTrackColor', 'matchAnalysisHeader', 'walletTypeBoxColor',
    'featuredCardBg', 'inviteCodeBg', 'multiplierMargin', 'contestListBackground', 'shareOthersBg',
    'sectionHeaderBg', 'contactsBackGround', 'defaultShimmer', 'secondaryTitleBg', 'modalTitleLeft',
    'modalTitleRight', 'contestCardToolTipBackground',
  ],
  // biome-ignore format: a list of words
  violet: [
    'purple1', 'purple2', 'purple3', 'purple4', 'purple5', 'purple6', 'purple7', 'purple8',
    'purple9', 'purple10', 'purple11', 'purple12', 'purple13', 'purple14', 'purple15', 'purple16',
    'purple17', 'purple18', 'purple19', 'purple20', 'purple21', 'purple22', 'purple23', 'purple24',
    'purple25', 'purple26', 'purple27', 'purple28', 'purple29', 'purple30', 'purple31', 'purple32',
    'purple33', 'purple34', 'purple35', 'purple36', 'purple37', 'purple38', 'purple39', 'purple40',
    'purple41', 'purple42', 'purpleTab', 'purple43', 'purple44', 'purple45', 'purple47', 'purple48',
    'purplePlayerStats', 'purple_op', 'purple_popup', 'purple50', 'purple46', 'purplenew',
    'purple49', 'purple51', 'purple52', 'purple53', 'purple54', 'purple55', 'purple56', 'purple59',
    'purple57', 'purple58', 'purple60', 'veryLightPurple', 'languageButton', 'violet', 'violet2',
    'calendar', 'headerFirstGrad', 'headerSecondGrad', 'gradientButtonTop', 'gradientButtonBottom',
    'fadePurple', 'bottomTabGrad1', 'bottomTabGrad2', 'closeBackground1', 'closeBackground2',
    'purpleButton', 'purpleMountainsMajesty', 'lightWisteria', 'portGore', 'gameCardPurple1',
    'gameCardPurple2', 'grape', 'colorPrimary', 'colorPrimaryLight', 'primaryWashed',
    'socialLoginBtnBackground', 'lightButtonBackground', 'solidButtonColor', 'deepPurple', 'purple',
    'tabFocusedColor', 'primaryColor', 'primaryColorHighlighted', 'primaryColorDark',
    'selectedCardTextBackground', 'matchAnalysisSelectedPlayerBackground', 'selectedLanguage',
    'preMatchAnalysisButton', 'buttonDiabledBg', 'featuredCardHighlightBg', 'pasteBtn',
    'tabActiveText', 'batchUnselected', 'playAlongStepBtn', 'popupButtonOk',
    'nvigationButtonCircle', 'contestBottomStart', 'contestBottomEnd', 'selectedContestTab',
    'primaryTitleBg', 'nudgeDarkPurple',
  ],
  // biome-ignore format: a list of words
  yellow: [
    'yellow1', 'yellow2', 'yellow3', 'yellow4', 'yellow5', 'yellow6', 'yellow7', 'yellow8',
    'yellow9', 'yellow10', 'yellow11', 'yellow12', 'yellow13', 'yellow14', 'yellow15', 'yellow16',
    'yellow17', 'yellow18', 'yellow19', 'yellow20', 'yellow21', 'yellow22', 'yellow23', 'yellow24',
    'yellow25', 'yellow26', 'yellow27', 'yellow28', 'yellow29', 'yellow30', 'light_yellow',
    'referralTopRow', 'rewardTableFooter', 'moccasin', 'islandSpice', 'promotionDot', 'inreview',
    'buttercup', 'buttercupTransparent', 'buttercupBg', 'messageWarning', 'rewardBorder',
    'feedBackBannerRate', 'yellow', 'toggleyellow', 'lightYellow', 'reviewBadgeColor',
    'yellowOrangeBorderPromoCode',
  ],
  // biome-ignore format: a list of words
  blue: [
    'blue1', 'blue2', 'blue3', 'blue4', 'blue5', 'blue5_10_opacity', 'blue6', 'blue7', 'blue8',
    'blue9', 'blue10', 'blue11', 'blue13', 'blue14', 'blue15', 'blue16', 'blue17', 'blue18',
    'blue19', 'blue20', 'blue21', 'blue22', 'blue23', 'blue24', 'blue25', 'blue26', 'blue27',
    'blue28', 'crossSellBg', 'tagBlue', 'upiNote', 'anakiwa', 'lightBlue', 'lightestBlue',
    'madison', 'facebook', 'actionText', 'messageInfo', 'bluishDivider', 'lightBluishDivider',
    'matchDash', 'telegramBg', 'boundryColor', 'extraRunColor',
  ],
  // biome-ignore format: a list of words
  pink: [
    'pink1', 'pink2', 'pink2_10_opacity', 'pink2_30_opacity', 'pink3', 'pink4', 'pink5', 'pink6',
    'pink7', 'heliotrope', 'panache', 'borderPinkPromoCode', 'lightPinkPromoCode',
  ],
  // biome-ignore format: a list of words
  veil: [
    'modalBackdrop', 'modalBackdropDark', 'black_op', 'transBlack', 'cosmic', 'rippleColor',
  ],
} as const;
