using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Korvat.Core;
using Korvat.Model;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Definitions;

namespace Talvo.Balance;

/// <summary>
/// The balance: every number that the game is tuned with. It looks nothing up elsewhere, so the local server reads
/// the same document with an instance of its own, on another thread.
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

    /// <summary>The name of the table of each kind; text ids begin with it.</summary>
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

    /// <summary>Whether a row is available with all that it belongs to, one above the other. Rows in a circle are not.</summary>
    public bool IsAvailable(uint id)
    {
        // Every now and then an id is kept, which comes up again in a circle.
        var kept = id;
        for (var steps = 1; TryGetBalanceData(id, out var row) && row.IsAvailable; steps++)
        {
            id = row.Reference;
            if (id == 0)
                return true;
            if (id == kept)
                return false;
            if (BitOperations.IsPow2(steps))
                kept = id;
        }
        return false;
    }
}
