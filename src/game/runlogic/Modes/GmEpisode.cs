/*
 * Holds what episode-based modes share: energy, title, dates, progress and the order of levels,
 * read from the episode's balance row and the player's progress. Subclasses pass their mode type
 * to the constructor and choose whether to spend energy by calling UseEpisodeEnergy. Level order
 * and count come from the row's LevelReferences, while LevelDatas holds the rows looked up for
 * those ids. The level may be null, but the star checks and the spending of energy need one
 * selected.
 */
using Korvat.Core;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GameMode;

/// <summary>A level of an episode. Three stars unlock auto runs for it.</summary>
public abstract partial class GmEpisode : GmBase
{
    private const int StarsForAutoRun = 3;

    protected GmEpisode(GameModeType type, EpisodeData episode, LevelData? level, LevelDifficulty difficulty)
        : base(level, difficulty)
    {
        GameModeData = _balanceService.GameMode[(uint)type];
        EpisodeData = episode;
        LevelDatas = _balanceService.Levels.GetDataByIds(episode.LevelReferences);
    }

    /// <summary>In play order.</summary>
    public IReadOnlyList<LevelData> LevelDatas { get; }

    /// <summary>
    /// The constructor sets EpisodeData from a non-null argument, which is why the null check is
    /// suppressed here.
    /// </summary>
    protected EpisodeData Episode => EpisodeData!;

    /// <summary>
    /// The episode's own id, not the energy's; GetEnergyId returns the currency that is spent.
    /// </summary>
    public override uint GetEnergyReferenceId() => Episode.ID;

    public override uint GetEnergyId() => Episode.EnergyReference;

    public override uint GetEnergyBundleId() => Episode.EnergyBundleReference;

    public override uint GetEnergyVideoId() => Episode.EnergyVideoReference;

    public override int GetActualEnergy() => _userService.GetEnergy(Episode.EnergyReference, Episode.MaxEnergyValue);

    public override int GetMaxEnergy() => Episode.MaxEnergyValue;

    public override CurrencyData? GetEnergyCurrency() => _balanceService.Currencies[Episode.EnergyReference];

    public override uint GetAutoRunCurrencyId() => _balanceService.GetAutoRunCurrencyId;

    public override int GetAutoRunCurrencyPerRun() => 1;

    /// <summary>
    /// Stars are read for normal difficulty whatever difficulty is selected, so three normal stars
    /// unlock auto runs on the others too.
    /// </summary>
    public override bool IsAuroRunUnlocked() => GetNormalStars() >= StarsForAutoRun;

    public override string GetTitle() => _localizationService.GetLocalizationName(Episode.ID);

    /// <summary>
    /// Takes the first level that has a character restriction and applies it to the whole episode;
    /// 0 means that no level has one.
    /// </summary>
    public override uint GetCharacterId() =>
        LevelDatas.FirstOrDefault(level => level.CharacterRestrictionReference != 0)?.CharacterRestrictionReference ?? 0;

    public override BalanceData? GetMainTextureBalanceData() => GameModeData;

    public override DateTime GetStartDate() => Episode.StartDate;

    public override DateTime GetEndDate() => Episode.EndDate;

    /// <summary>The player's best result in the level's first objective.</summary>
    public override float GetLastScore() => _userService.Me.Progress.GetLevelScore(LevelDifficulty, Episode.ID, LevelData?.ID ?? 0);

    public override float GetProgress() => _userService.Me.Progress.GetEpisodeProgress(Episode);

    /// <summary>
    /// A restricted episode also requires owning its character; agent 0 skips that test. The base
    /// conditions apply in both cases.
    /// </summary>
    public override bool IsUnlocked() => GetCharacterId() is var agent && (agent == 0 || Inventory.HasItem(agent)) && base.IsUnlocked();

    public virtual bool IsAvailableInTime() => Episode.IsAvailableInTime(Now);

    /// <summary>Includes levels that are missing from the balance.</summary>
    public virtual int GetLevelCount() => Episode.LevelReferences.Length;

    /// <summary>Returns 0 for levels of other episodes.</summary>
    public virtual int GetLevelIndex(uint levelId) => Math.Max(0, Array.IndexOf(Episode.LevelReferences, levelId));

    /// <summary>Whether the level has at least one star.</summary>
    public virtual bool IsCompleted() => GetNormalStars() > 0;

    /// <summary>
    /// An empty list does not match the pattern, so the answer is then false.
    /// </summary>
    public bool IsLastLevel(LevelData level) => LevelDatas is [.., var last] && last.ID == level.ID;

    /// <summary>Returns null for the last level.</summary>
    public LevelData? GetLevelAfter(LevelData level) =>
        Episode
            .LevelReferences.Zip(Episode.LevelReferences.Skip(1))
            .Where(pair => pair.First == level.ID)
            .Select(pair => _balanceService.Levels[pair.Second])
            .LastOrDefault();

    /// <summary>Spends the episode's energy.</summary>
    protected async Task<UseEnergyResult> UseEpisodeEnergy()
    {
        // Checked locally first, so that a run the player cannot afford makes no service call.
        // Having exactly the cost is enough.
        if (GetActualEnergy() < GetEnergyPerRun(LevelDifficulty))
            return UseEnergyResult.NotEnoughEnergy;
        var energySystem = ServiceLocator.Get<EnergySystemService>();
        return await energySystem.UseEpisodeEnergy(Episode.ID, LevelData!.ID, Episode.EnergyReference, (int)LevelDifficulty)
            ? UseEnergyResult.Success
            : UseEnergyResult.Error;
    }

    /// <summary>
    /// Throws when no level is selected, so IsCompleted and IsAuroRunUnlocked need LevelData to be
    /// set.
    /// </summary>
    private int GetNormalStars() => _userService.Me.Progress.GetLevelStars(LevelDifficulty.Normal, Episode.ID, LevelData!.ID);
}
