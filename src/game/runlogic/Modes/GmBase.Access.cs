using Korvat.Util;
using Talvo.Definitions;

namespace Talvo.GameMode;

/// <content>Availability and unlock conditions.</content>
public partial class GmBase
{
    /// <summary>Whether the mode is enabled in the game.</summary>
    public virtual bool IsAvailable() => true;

    public virtual bool IsUnlocked() => _userService.Me.UserLevel >= GetUnlockLevel();

    /// <summary>The player level that unlocks the mode.</summary>
    public virtual int GetUnlockLevel() => 0;

    public virtual bool IsEnabledToPlay() => true;

    /// <summary>Whether menus show the remaining time.</summary>
    public virtual bool IsTimerMode() => false;

    public virtual bool HasTime() => GetStartDate() != DateTime.MinValue;

    public virtual DateTime GetStartDate() => DateTime.MinValue;

    public virtual DateTime GetEndDate() => DateTime.MaxValue;

    /// <summary>Negative after the end date; <see cref="TimeSpan.MaxValue"/> without one.</summary>
    public virtual TimeSpan GetRemainingTime() => GetEndDate() == DateTime.MaxValue ? TimeSpan.MaxValue : GetEndDate() - Now;

    public virtual string GetRemainingTimeDescription() =>
        GetRemainingTime() is var time && time == TimeSpan.MaxValue ? "" : FormatUtil.FormatTimeSpan(time);

    protected int LevelOf(General setting) => (int)_balanceService.General[setting].Value;
}
