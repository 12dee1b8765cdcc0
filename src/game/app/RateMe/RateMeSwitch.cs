namespace Talvo;

/// <summary>The occasions to ask for a rating. The balance lists those that count.</summary>
public enum RateMeSwitch
{
    AfterBossWin = 1,
    AfterLeaderBoardJump = 2,
    WinningSpree = 3,
    CharacterUpgraded = 4,
}
