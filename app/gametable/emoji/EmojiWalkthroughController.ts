/** Decides when an emoji button asks for attention. It asks for none yet. */
export class EmojiWalkthroughController {
  private static instance?: EmojiWalkthroughController;
  emojiTappedInGame = false;

  onGameStart(): void {
    this.emojiTappedInGame = false;
  }

  onTurnIdUpdate(_turnId: number, _homePlayerId: string, _turnPlayerId: string): void {}

  onKilled(_playerId: number): void {}

  onUserSafeZone(_playerId: number): void {}

  onEmojiClick(_emojiType: number): void {}

  onEmojiTap(): void {
    this.emojiTappedInGame = true;
  }

  static getInstance(): EmojiWalkthroughController {
    EmojiWalkthroughController.instance ??= new EmojiWalkthroughController();
    return EmojiWalkthroughController.instance;
  }
}
