using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A skill that is always active during a run.</summary>
public class PassiveAbilityData(JObject row) : UpgradeableBalanceData(row)
{
    public float DefaultValue { get; } = row["defaultvalue"];

    /// <summary>The ability kind that upgrades raise.</summary>
    public uint UpgradeAbility { get; } = row["refupgradeableability"];
}
