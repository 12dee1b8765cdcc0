/*
 * Adds the spy mission's switch, unlock level and timer to the shared episode logic; a run spends
 * the episode's energy and can start only within the episode's dates.
 */
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GameMode;

/// <summary>A time-limited episode.</summary>
public class GmSpyMission(EpisodeData episode, LevelData? level, LevelDifficulty difficulty)
    : GmEpisode(GameModeType.SpyMission, episode, level, difficulty)
{
    public override bool IsTimerMode() => true;

    public override int GetUnlockLevel() => LevelOf(General.UnlockLevel_SpyMissions);

    /// <summary>
    /// Needs a selected level once the energy suffices, because the level's id is sent along with
    /// the request.
    /// </summary>
    public override Task<UseEnergyResult> UseEnergy() => UseEpisodeEnergy();

    public override bool IsAvailable() => IsOn(General.GamemodeSpymissionEnable);

    public override bool IsEnabledToPlay() => IsAvailableInTime();
}
