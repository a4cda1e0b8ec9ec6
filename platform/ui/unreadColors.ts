/**
 * Names that no screen reads yet, under the colour that each one promises; a number says no more than
 * the hue. Who first reads one looks at it on his screen and gives it a line of its own in `theme.ts`.
 */
// biome-ignore format: lists of words
const NAMES = {
  // Text and marks on dark
  '#FFFFFF': [
    'alabaster', 'arrowButton', 'bonusText', 'contestDetailContestName', 'drawerTintColor',
    'floralWhite', 'highlightRecommendedText', 'influencer_profile_text', 'inlinePlayAlongTitle',
    'latestFeaturesText', 'matchAnalysisPlayersText', 'myTeamListRowText', 'pearl',
    'playerStatsTitleBarText', 'selectedLanguage', 'smoke', 'tabActiveText', 'teamRank',
    'textPrimary', 'updateAppTitle', 'user_profile_text', 'white1', 'white2', 'white3', 'white4',
    'white7', 'white11', 'white12', 'white13', 'white15', 'white16', 'white17', 'white18',
    'white19', 'white21', 'white22', 'white23', 'white24', 'white25', 'white26', 'white27',
    'white28', 'white29', 'white30',
  ],
  '#FFFFFFB3': [
    'contestDetailLabel', 'feedBackSubHeader', 'filterText', 'matchAnalysisGreyText',
    'modalDescriptionDown', 'myTeamListAnalysisText', 'navBarSecondaryText', 'noContestMsg',
    'promoSecondLine', 'recentMatchStatGrey', 'secondaryText', 'textPrimaryMedium',
    'textSecondary',
  ],
  '#FFFFFF80': [
    'colorTextMuted', 'matchHeaderVSLabel', 'mute', 'skipColor', 'tabTextColor', 'textLightGrey',
    'textTertiary', 'tncLabel', 'winnerTableMuteText',
  ],
  '#FFFFFF33': [
    'dashContest', 'dashedBorderColor', 'greyLightBackground', 'matchDash', 'separatorDash',
    'white20',
  ],
  '#FFFFFF1F': [
    'gray_op11', 'gray_op12', 'grayOpacity', 'grey_op10', 'grey243_op', 'lightDivider',
  ],
  '#C1A4EC': ['actionText', 'colorPrimaryLight', 'languageButton', 'purple1', 'tabFocusedColor'],
  // Text on white
  '#111835': ['black10', 'textPrimaryDark', 'thumbnailBlack', 'txtColor'],
  '#707486': [
    'cancelButtonText', 'charcoal', 'gray', 'gray23', 'grey1', 'grey3', 'grey4', 'grey5', 'grey6',
    'grey9', 'grey10', 'grey11', 'grey12', 'grey13', 'grey15', 'grey18', 'grey22', 'grey23',
    'grey24', 'grey25', 'grey26', 'grey243', 'grey244', 'inputBoxTextColor', 'placeHolder',
    'snuff',
  ],
  '#C0C9DB': ['alto', 'alto1', 'grey16', 'lightgray', 'lightishgray', 'silver'],
  '#E2E6ED': [
    'borderGrey', 'borderLighterGrey', 'cardLightGreyBannerBG', 'headerLightGreyBG',
    'lightestgray', 'separatorLightGray',
  ],
  '#D6D9E1': ['buttonDiabledBorder', 'contestButtonBorderDisabled', 'disabled'],
  // Grounds and panels
  '#170C29': [
    'background', 'black3', 'black4', 'black6', 'black7', 'black8', 'black9', 'black11',
    'black13', 'black14', 'black15', 'black16', 'black18', 'blackLight', 'contactsBackGround',
    'contestBackground', 'contestDefault', 'contestHeader', 'contestListBackground',
    'defaultHeader', 'lightBlack', 'matchAnalysisBackground', 'shareOthersBg', 'statusBar',
    'valhalla', 'velocast_bg', 'withdrawalBg',
  ],
  '#24143C': [
    'announcemnetBackground', 'cardTextBackground', 'contestBottomBannerGrey', 'contestInfoBox',
    'contestInningBackground', 'default_user_bg', 'featuredCardBg', 'feedBackBackground',
    'gameCardPurple2', 'influencer_user_bg', 'inputBoxBg', 'inviteCodeBg', 'itemBackground',
    'languageChangeBackColor', 'matchAnalysisHeader', 'matchAnalysisTopBar', 'modalRowBackground',
    'mulledWine', 'myTeamListHeaderBackground', 'payCardBG', 'paymentMethodBG',
    'playerNameBackground', 'playerStatsTitleBarGrey', 'prizeStructureBackground', 'purple38',
    'sectionHeaderBg', 'tdsBox', 'tdsBreakCard', 'tdsFooter', 'uploadWidgetBackground',
    'walletTypeBoxColor', 'withdrawlLockedBG',
  ],
  '#24143C66': ['mulledWine40'],
  '#2A1C42': [
    'contestCardToolTipBackground', 'modalBackGround', 'modalBg', 'modalTitleLeft',
    'modalTitleRight', 'purple_popup', 'secondaryTitleBg',
  ],
  '#372454': [
    'bottomTabGrad1', 'deepPurple', 'gameCardPurple1', 'headerFirstGrad', 'nudgeDarkPurple',
    'purple37', 'purplePlayerStats',
  ],
  '#2D0E50': ['bottomTabGrad2', 'contestBottomEnd', 'headerSecondGrad'],
  '#48306C': [
    'addCashModalSeprator', 'announcemnetBorder', 'bluishDivider', 'bottomBarBorder',
    'cardTextBorder', 'dailyBorder', 'default_user_border', 'divider', 'divider1', 'dividerLine',
    'emptyPlaceholderBorder', 'feedBackBorder', 'horizontalRule', 'influencer_user_border',
    'inlinePlayAlongSeprater', 'lightBluishDivider', 'listSeparator', 'marketingBannerBorder',
    'matchAnalysisSeperator', 'modalBoderColor', 'moreSeperator', 'multiplierMargin',
    'myTeamListRowSeparator', 'noteBoxBorder', 'paymentBGLine', 'quizBorder', 'separator',
    'statBorder', 'teamPreviewBoder', 'upcomingBallBorder',
  ],
  '#5A3F86': [
    'addTeamBorder', 'colorBoxBorderNormal', 'contestButtonBorder', 'downloadButtonBorder',
    'inputBorder', 'inputBoxBorder', 'lightButtonBorder', 'modalButtonBorder',
    'suggestionInputBottomBorder', 'switchButtonBorder', 'textInputBorder',
    'textInputBottomBorder', 'uploadWidgetBorder',
  ],
  '#000000CC': ['black_op', 'cosmic', 'transBlack'],
  // Violet, the house
  '#6D2AB6': [
    'colorPrimary', 'grape', 'heliotrope', 'nvigationButtonCircle', 'pasteBtn',
    'playAlongStepBtn', 'popupButtonOk', 'preMatchAnalysisButton', 'primaryColor',
    'primaryTitleBg', 'purple', 'purple2', 'purple3', 'purple4', 'purple5', 'purple6', 'purple7',
    'purple8', 'purple9', 'purple10', 'purple11', 'purple12', 'purple13', 'purple14', 'purple15',
    'purple16', 'purple17', 'purple19', 'purple20', 'purple23', 'purple24', 'purple25',
    'purple26', 'purple27', 'purple28', 'purple29', 'purple30', 'purple31', 'purple32',
    'purple33', 'purple34', 'purple35', 'purple36', 'purple39', 'purple40', 'purple41',
    'purple42', 'purple43', 'purple45', 'purple46', 'purple47', 'purple48', 'purple49',
    'purple50', 'purple51', 'purple52', 'purple53', 'purple54', 'purple55', 'purple56',
    'purple57', 'purple58', 'purple59', 'purple60', 'purpleButton', 'purplenew', 'purpleTab',
    'selectedContestTab', 'socialLoginBtnBackground', 'solidButtonColor', 'violet', 'violet2',
  ],
  '#6D2AB680': ['fadePurple', 'purple_op'],
  '#392656': [
    'batchUnselected', 'buttonDiabledBg', 'closeBackground2', 'lightButtonBackground',
    'switchTrackColor',
  ],
  '#3A2464': ['closeBackground1'],
  '#511C8B': [
    'cardUserSelected', 'contestBottomStart', 'featuredCardHighlightBg',
    'matchAnalysisSelectedPlayerBackground', 'selectedCardTextBackground', 'selectedPlayerBg',
  ],
  '#461F82': ['primaryColorDark'],
  '#EEE5F4': ['primaryWashed', 'veryLightPurple'],
  '#BC9CD6': ['purpleMountainsMajesty'],
  // Green acts
  '#01C981': [
    'defaultGreenBtn', 'green', 'green3', 'green4', 'green5', 'green6', 'green7', 'green8',
    'green10', 'green11', 'green12', 'green13', 'green14', 'green15', 'green16', 'green21',
    'green22', 'green23', 'green25', 'green26', 'green27', 'green28', 'green29', 'green31',
    'green32', 'green33', 'green34', 'green36', 'green37', 'green38', 'green39', 'green40',
    'green41', 'green42', 'green43', 'green44', 'green45', 'green46', 'green47', 'green48',
    'green49', 'linearGradiantGreen1', 'matchCardLineUpIcon', 'radioChecked', 'radioCheckedGreen',
    'switchTrackColorActive', 'yps',
  ],
  '#009C4D': ['greenMedium', 'linearGradiantGreen2', 'shadeGreen', 'shadeGreen2', 'ypsDark'],
  '#8DF08B': ['mintGreen', 'mintGreen1', 'ypsLight'],
  '#3EE6A6': [
    'couponApplied', 'greenReward', 'hintGreen', 'messageSuccess', 'successGreen',
    'tagGreenLight', 'teal', 'textGreen',
  ],
  '#00753B': [
    'camarone', 'contestGreen', 'contestSuccessDash', 'darkFern', 'darkGreen', 'funGreen',
    'paymentSuccessGreen', 'tagGreen',
  ],
  '#1F8A28': ['dailyCardTop'],
  '#123322': ['dailyCardBottom'],
  // Gold is money
  '#F8D149': [
    'feedBackBannerRate', 'referralTopRow', 'rewardBorder', 'rewardTableFooter', 'toggleyellow',
    'yellow1', 'yellow2', 'yellow3', 'yellow4', 'yellow5', 'yellow6', 'yellow7', 'yellow8',
    'yellow9', 'yellow10', 'yellow11', 'yellow12', 'yellow13', 'yellow15', 'yellow16', 'yellow17',
    'yellow18', 'yellow19', 'yellow20', 'yellow21', 'yellow22', 'yellow23', 'yellow24',
    'yellow25', 'yellow26', 'yellow27', 'yellow28', 'yellow29', 'yellow30',
    'yellowOrangeBorderPromoCode',
  ],
  '#FFE2A0': ['islandSpice', 'light_yellow', 'lightYellow', 'moccasin'],
  '#EFAB1C33': ['buttercupBg', 'buttercupTransparent'],
  '#FF9532': [
    'inreview', 'messageWarning', 'orange', 'orange1', 'orange2', 'orange5', 'reviewBadgeColor',
  ],
  '#FFB531': ['lightOrange'],
  '#E88C00': ['darkOrange'],
  // Red warns
  '#FF606A': [
    'abandoned', 'bitterSweet', 'chestnutRose', 'clearPromoButton', 'delay', 'errorColor',
    'errorText', 'inputBoxBorderError', 'logout', 'messageDanger', 'pinkRed', 'red', 'red2',
    'red3', 'red4', 'red5', 'red6', 'red7', 'red8', 'red9', 'red10', 'red11', 'selectableError',
    'timerColorContestDetails',
  ],
  '#FF606A80': ['abandonedOverlay', 'errorColorMuted', 'inputBoxBorderErrorWashed'],
  '#FF606A1F': ['bitterSweetBg', 'errorBackground', 'errorInputBoxBg'],
  '#EF3938': ['contestBottomBarBadge', 'promotionDot', 'startingBadgeColor'],
  '#D9292F': ['contestRed', 'matchCardLiveCta'],
  // Other hues
  '#278EF4': [
    'blue1', 'blue2', 'blue3', 'blue4', 'blue5', 'blue6', 'blue7', 'blue8', 'blue9', 'blue10',
    'blue11', 'blue13', 'blue14', 'blue15', 'blue18', 'blue19', 'blue20', 'blue21', 'blue22',
    'blue23', 'blue24', 'blue25', 'blue26', 'blue27', 'blue28', 'boundryColor', 'extraRunColor',
    'messageInfo', 'tagBlue', 'upiNote',
  ],
  '#278EF41A': ['blue5_10_opacity'],
  '#93CCFF': ['anakiwa', 'lightBlue'],
  '#CFE8FF': ['lightestBlue'],
  '#1F60B1': ['crossSellBg', 'madison'],
  '#FF8B7B': [
    'borderPinkPromoCode', 'panache', 'pink1', 'pink2', 'pink3', 'pink4', 'pink5', 'pink6',
    'pink7',
  ],
  '#FF8B7B1A': ['pink2_10_opacity'],
  '#FF8B7B4D': ['pink2_30_opacity'],
  '#FFD9D3': ['lightPinkPromoCode'],
  '#5A2E00': [
    'beanRed', 'bleachCedar', 'bleachedCedar', 'brown1', 'brown2', 'brown3', 'brown4', 'brown5',
    'brown6', 'cocoaBean', 'mud',
  ],
  '#5A2E0080': ['brownWithOpacity'],
  '#A8672C': ['lightBrown'],
  '#3B2038': ['darkBrown'],
  '#F2C9A0': ['skin1'],
  // Services that players know by their colour
  '#1877F2': ['blue16', 'facebook'],
  '#229ED9': ['blue17', 'telegramBg'],
  '#25D366': ['green17', 'whatsappBg'],
  '#128C7E': ['green18'],
} as const;

/**
 * Union of the names in all the lists: the first index selects the list of any colour, and
 * `[number]` any element of it. This depends on the `as const` of `NAMES`; without it the lists
 * would be `string[]` and the union would be plain `string`, which accepts misspelt names. Moving
 * a name to another colour leaves the type as it is, while removing one is a type error wherever
 * it is still used.
 */
type UnreadColor = (typeof NAMES)[keyof typeof NAMES][number];

/**
 * Turns the table around, from a list of names per colour to one colour per name. For
 * `'#6D2AB680': ['fadePurple', 'purple_op']`, `map` makes the pairs `['fadePurple', '#6D2AB680']`
 * and `['purple_op', '#6D2AB680']`. `flatMap` removes one level of nesting, so
 * `Object.fromEntries` gets a single list of pairs. A name entered under two colours would take
 * the later one, without a type error. The cast restores the exact names, which
 * `Object.fromEntries` widens to `string`.
 */
export const unreadColors = Object.fromEntries(
  Object.entries(NAMES).flatMap(([color, names]) => names.map((name) => [name, color])),
) as Readonly<Record<UnreadColor, string>>;
