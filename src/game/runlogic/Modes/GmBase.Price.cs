using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GameMode;

/// <content>What a run costs, and what it costs to have it played.</content>
public partial class GmBase
{
    /// <summary>What the energy is for.</summary>
    public virtual uint GetEnergyReferenceId() => 0;

    public virtual uint GetEnergyId() => 0;

    /// <summary>The bundles that refill the energy, for money and for a video.</summary>
    public virtual uint GetEnergyBundleId() => 0;

    public virtual uint GetEnergyVideoId() => 0;

    public virtual int GetActualEnergy() => 0;

    public virtual int GetMaxEnergy() => 0;

    public virtual int GetEnergyPerRun(LevelDifficulty difficulty) =>
        (difficulty == LevelDifficulty.Normal ? LevelData?.Energy : LevelData?.EnergyHard) ?? 0;

    public virtual CurrencyData? GetEnergyCurrency() => null;

    /// <summary>Pays for a run.</summary>
    public virtual Task<UseEnergyResult> UseEnergy() => Task.FromResult(UseEnergyResult.Success);

    /// <summary>0 where no run can be had without playing it.</summary>
    public virtual uint GetAutoRunCurrencyId() => 0;

    public virtual int GetActualAutoRunCurrency() => GetAutoRunCurrencyId() is not 0 and var id ? Inventory.GetItemAmount(id) : 0;

    public virtual CurrencyData? GetAutoRunCurrency() => _balanceService.Currencies[GetAutoRunCurrencyId()];

    public virtual int GetAutoRunCurrencyPerRun() => 0;

    public virtual bool IsAuroRunUnlocked() => false;
}
