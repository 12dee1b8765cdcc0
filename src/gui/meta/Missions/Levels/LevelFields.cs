/*
 * Holds the state and the visible fields of one level row. The controller fills the row when it
 * rebuilds the list, then uses the animation methods to replay a change that the player's progress
 * already contains. To do so, a row is first put back to its earlier look and then moved forward
 * to its current one.
 */
using Korvat.GUIEngine;
using Stage;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <summary>A row of the level list. Its animations change only its look, not its plain fields.</summary>
public class LevelFields : DataRow
{
    private const float StarSeconds = 0.25f;
    private const float UnlockSeconds = 1;

    /// <summary>
    /// Decides whether a click opens the briefing or shows a reason. It stays true while the unlock
    /// animation makes the row look locked.
    /// </summary>
    public bool IsEnabledToPlay;

    /// <summary>True for the level to play next.</summary>
    public bool IsActive;
    /// <summary>
    /// The level's zero-based place in the list; the label shows it plus one.
    /// </summary>
    public int Index;

    /// <summary>Null in the closing row.</summary>
    public LevelData? LevelData;
    public LevelDifficulty LevelDifficulty;

    public DataField EnvironmentIcon = null!;
    public DataField DropChanceComponent = null!;
    public DataField DropChanceIcon = null!;
    public DataField FirstRewardComponent = null!;
    public DataField FirstRewardIcon = null!;
    public DataField ObjectiveIcon = null!;
    public DataField ObjectiveDescription = null!;
    public DataField BossIcon = null!;
    public DataField Level = null!;
    public DataField Star1 = null!;
    public DataField Star2 = null!;
    public DataField Star3 = null!;
    public DataField Locked = null!;
    public DataField Unlocked = null!;
    public DataField Active = null!;
    public EventField OnStart = null!;
    public EventField OnLocked = null!;

    public void SetLock(bool locked)
    {
        Locked.SetVisible(locked);
        Unlocked.SetVisible(!locked);
    }

    public void SetStars(int stars)
    {
        Star1.SetVisible(stars > 0);
        Star2.SetVisible(stars > 1);
        Star3.SetVisible(stars > 2);
    }

    /// <summary>
    /// Hides the active look separately, because SetLock does not touch it and the two would
    /// otherwise show together.
    /// </summary>
    public void PrepareForUnlockAnimNewLevel()
    {
        Active.SetVisible(false);
        SetLock(true);
    }

    public void PrepareForUnlockAnimLastLevel() => SetActive(true);

    public void PlayCompletedAnim() => SetActive(false);

    /// <summary>
    /// Starts at the old count, so going from 1 to 3 stars shows 1, 2 and 3 and takes three waits,
    /// 0.75 seconds.
    /// </summary>
    public async Task PlayStarCollectedAnim(int lastStars, int newStars)
    {
        for (var stars = lastStars; stars <= newStars; stars++)
        {
            SetStars(stars);
            await Wait.RealSeconds(StarSeconds);
        }
    }

    public async Task PlayUnlockAnim()
    {
        SetActive(true);
        await Wait.RealSeconds(UnlockSeconds);
    }

    /// <summary>Shows an unlocked level as the next one to play, or as a completed one.</summary>
    private void SetActive(bool active)
    {
        Locked.SetVisible(false);
        Active.SetVisible(active);
        Unlocked.SetVisible(!active);
    }
}
