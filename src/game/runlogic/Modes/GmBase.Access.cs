using Korvat.Util;
using Talvo.Definitions;

namespace Talvo.GameMode;

/// <content>Who may play, and when.</content>
public partial class GmBase
{
    /// <summary>Whether the game has the mode at all.</summary>
    public virtual bool IsAvailable() => true;

    public virtual bool IsUnlocked() => Inventory.GetLevel()?.Level >= GetUnlockLevel();

    /// <summary>The player's level from which on the mode is open.</summary>
    public virtual int GetUnlockLevel() => 0;

    public virtual bool IsEnabledToPlay() => true;

    /// <summary>Whether menus show the time that is left.</summary>
    public virtual bool IsTimerMode() => false;

    public virtual bool HasTime() => GetStartDate() != DateTime.MinValue;

    public virtual DateTime GetStartDate() => DateTime.MinValue;

    public virtual DateTime GetEndDate() => DateTime.MaxValue;

    /// <summary>Negative after the end, and the greatest time span where there is none.</summary>
    public virtual TimeSpan GetRemainingTime() => GetEndDate() == DateTime.MaxValue ? TimeSpan.MaxValue : GetEndDate() - Now;

    public virtual string GetRemainingTimeDescription() =>
        GetRemainingTime() is var time && time == TimeSpan.MaxValue ? "" : FormatUtil.FormatTimeSpan(time);

    protected int LevelOf(General setting) => (int)_balanceService.General[setting].Value;
}
