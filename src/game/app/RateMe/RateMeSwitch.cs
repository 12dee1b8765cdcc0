namespace Talvo;

/// <summary>Triggers of the rating prompt. The balance lists the enabled ones.</summary>
public enum RateMeSwitch
{
    AfterBossWin = 1,
    AfterLeaderBoardJump = 2,
    WinningSpree = 3,
    CharacterUpgraded = 4,
}
