using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GameMode;

/// <content>The costs of runs and auto runs.</content>
public partial class GmBase
{
    /// <summary>The id of the item that the energy belongs to.</summary>
    public virtual uint GetEnergyReferenceId() => 0;

    public virtual uint GetEnergyId() => 0;

    /// <summary>The bundle that refills the energy for money; <see cref="GetEnergyVideoId"/> does so for a video.</summary>
    public virtual uint GetEnergyBundleId() => 0;

    public virtual uint GetEnergyVideoId() => 0;

    public virtual int GetActualEnergy() => 0;

    public virtual int GetMaxEnergy() => 0;

    public virtual int GetEnergyPerRun(LevelDifficulty difficulty) => LevelData?.GetEnergy(difficulty) ?? 0;

    public virtual CurrencyData? GetEnergyCurrency() => null;

    /// <summary>Spends the energy for a run.</summary>
    public virtual Task<UseEnergyResult> UseEnergy() => Task.FromResult(UseEnergyResult.Success);

    /// <summary>0 if the mode has no auto runs.</summary>
    public virtual uint GetAutoRunCurrencyId() => 0;

    public virtual int GetActualAutoRunCurrency() => GetAutoRunCurrencyId() is not 0 and var id ? Inventory.GetItemAmount(id) : 0;

    public virtual CurrencyData? GetAutoRunCurrency() => _balanceService.Currencies[GetAutoRunCurrencyId()];

    public virtual int GetAutoRunCurrencyPerRun() => 0;

    public virtual bool IsAuroRunUnlocked() => false;
}
