/*
 * Names the fields of the level selection screen outside the level list: header, star rewards,
 * tabs and navigation. GetRewardSteps groups the numbered reward fields into four steps, so the
 * controller can loop over them. A step's position is also the index into the episode's
 * thresholds, rewards and amounts, so those need at least four entries and the order here must
 * match theirs.
 */
using Korvat.GUIEngine;

namespace Talvo.GUI;

public class SelectLevelFields : DataRow
{
    public DataField Title = null!;
    public DataField ChapterName = null!;
    public DataField TopbarInfo = null!;
    /// <summary>
    /// Text such as "8/30": the stars shown as collected and the total of the episode.
    /// </summary>
    public DataField CollectedStars = null!;
    /// <summary>
    /// The fill of each step, counted from the previous threshold and not from zero.
    /// </summary>
    public DataField StarProgress1 = null!;
    public DataField StarProgress2 = null!;
    public DataField StarProgress3 = null!;
    public DataField StarProgress4 = null!;
    /// <summary>
    /// Visible once the step's progress is 1 or more, whether or not its reward has been claimed.
    /// </summary>
    public DataField Star1 = null!;
    public DataField Star2 = null!;
    public DataField Star3 = null!;
    public DataField Star4 = null!;
    /// <summary>
    /// The star count that the step requires, written in full and not shortened.
    /// </summary>
    public DataField Reward1Star = null!;
    public DataField Reward2Star = null!;
    public DataField Reward3Star = null!;
    public DataField Reward4Star = null!;
    public DataField Reward1Slot = null!;
    public DataField Reward2Slot = null!;
    public DataField Reward3Slot = null!;
    public DataField Reward4Slot = null!;
    /// <summary>
    /// Hidden when the rewards are set up.
    /// </summary>
    public DataField Reward1VFX = null!;
    public DataField Reward2VFX = null!;
    public DataField Reward3VFX = null!;
    public DataField Reward4VFX = null!;
    /// <summary>
    /// Follows the claims and not the star count; Reward1Claimed belongs to reward index 0.
    /// </summary>
    public DataField Reward1Claimed = null!;
    public DataField Reward2Claimed = null!;
    public DataField Reward3Claimed = null!;
    public DataField Reward4Claimed = null!;
    public DataField HardButtonBadge = null!;
    public EventField OnNormalMode = null!;
    public EventField OnHardMode = null!;
    public EventField OnNextEpisode = null!;
    public EventField OnPreviousEpisode = null!;
    public EventField OnBack = null!;

    /// <summary>Test controls, which the controller hides.</summary>
    public EventField OnStartGame = null!;
    public EventField OnLevelEditor = null!;
    public EventField OnCompleteLevel = null!;

    /// <summary>The fields of the star rewards, in the order of their thresholds.</summary>
    public (
        DataField Progress,
        DataField Reached,
        DataField Threshold,
        DataField Slot,
        DataField Effect,
        DataField Claimed
    )[] GetRewardSteps() =>
        [
            (StarProgress1, Star1, Reward1Star, Reward1Slot, Reward1VFX, Reward1Claimed),
            (StarProgress2, Star2, Reward2Star, Reward2Slot, Reward2VFX, Reward2Claimed),
            (StarProgress3, Star3, Reward3Star, Reward3Slot, Reward3VFX, Reward3Claimed),
            (StarProgress4, Star4, Reward4Star, Reward4Slot, Reward4VFX, Reward4Claimed),
        ];
}
