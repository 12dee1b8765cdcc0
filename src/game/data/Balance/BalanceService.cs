using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Korvat.Core;
using Korvat.Model;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Definitions;

namespace Talvo.Balance;

/// <summary>
/// The balance holds every value that the game is tuned with. It depends on no other service, so the local server can use its own instance
/// on another thread.
/// </summary>
public partial class BalanceService : IBalanceTables
{
    private readonly Dictionary<int, string> _tables = [];
    private readonly Dictionary<int, IBalanceTable> _balanceTables = [];
    private readonly List<IBalanceTable> _buyableTables = [];

    public int Id { get; set; }
    public int Version { get; set; }
    public string FilePath { get; set; } = "";
    public bool IsAbTest { get; set; }
    public int Percentage { get; set; }
    public bool Active { get; set; }

    public Dispatch OnBalanceLoaded { get; } = new();

    /// <summary>Table name by kind; localization keys start with it.</summary>
    public IReadOnlyDictionary<int, string> Tables => _tables;
    public IReadOnlyDictionary<int, IBalanceTable> BalanceTables => _balanceTables;

    public uint GetEpisodeCampaignID => 0x29_03_01_01;
    public uint GetGameModeCampaignID => (uint)GameModeType.Campaign;
    public uint GetGameModeStoryID => (uint)GameModeType.Story;
    public uint GetGameModeSpyMissionID => (uint)GameModeType.SpyMission;
    public uint GetGameModeFieldTrainingID => (uint)GameModeType.FieldTraining;
    public uint GetHardCurrencyId => (uint)CurrencyType.HardCurrency;
    public uint GetSoftCurrencyId => (uint)CurrencyType.SoftCurrency;
    public uint GetAutoRunCurrencyId => (uint)CurrencyType.AutoRunCurrency;
    public uint GetDailyTaskRewardCurrencyId => (uint)CurrencyType.DailyTaskRewardCurrency;
    public uint GetScoreMultiplierCurrencyId => (uint)CurrencyType.ScoreMultiplierCurrency;
    public uint GetXPId => (uint)CurrencyType.XPCurrency;
    public CurrencyData? GetXPCurrency => Currencies[GetXPId];

    public void Initialize() { }

    public BalanceData? GetBalanceData(uint id) => TryGetBalanceData(id, out var row) ? row : null;

    string? IBalanceTables.GetDescription(uint id) => GetBalanceData(id)?.Desc;

    public bool TryGetBalanceData(uint id, [NotNullWhen(true)] out BalanceData? row)
    {
        row = null;
        return _balanceTables.TryGetValue(BalanceUtils.GetKind(id), out var table) && table.TryGetBalanceData(id, out row);
    }

    /// <summary>True if the row and all rows up its reference chain are available. A reference cycle counts as unavailable.</summary>
    public bool IsAvailable(uint id)
    {
        // Brent's cycle detection: a cycle returns to the id saved at the last power-of-two step.
        var checkpoint = id;
        for (var steps = 1; TryGetBalanceData(id, out var row) && row.IsAvailable; steps++)
        {
            id = row.Reference;
            if (id == 0)
                return true;
            if (id == checkpoint)
                return false;
            if (BitOperations.IsPow2(steps))
                checkpoint = id;
        }
        return false;
    }
}
