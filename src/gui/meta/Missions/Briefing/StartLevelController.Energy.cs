/*
 * Keeps the briefing's energy label, refill countdown and auto run button up to date. An inventory
 * event redraws both energy and auto run, while Tick calls TickEnergy to count down and to swap
 * the label. RefreshEnergy sets _isRefilling, which decides whether the countdown runs and may be
 * shown. OnAutoRun checks its conditions in turn, pays the energy and starts the run.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Talvo.Definitions;
using Talvo.GameMode;

namespace Talvo.GUI;

/// <content>Energy and auto runs.</content>
public partial class StartLevelController
{
    /// <summary>The energy label alternates between the amount and the refill countdown at this interval.</summary>
    private const float LabelSeconds = 3;

    private readonly EnergySystemService _energySystemService = ServiceLocator.Get<EnergySystemService>();
    private readonly EpisodeService _episodeService = ServiceLocator.Get<EpisodeService>();
    private ToolTipHandler<TooltipModel, TooltipController>? _energyTooltip;
    private float _labelSwitch = LabelSeconds;
    private bool _showsCountdown;
    private bool _isRefilling;
    /// <summary>
    /// The last countdown value drawn. It starts at -1, which no countdown reaches, so the first
    /// value is drawn.
    /// </summary>
    private int _lastRefillSec = -1;

    /// <summary>True after an auto run that cost energy but failed. The next one costs none.</summary>
    private bool _hasUnusedEnergy;

    private void OnInventoryUpdated()
    {
        RefreshEnergy();
        RefreshAutoRun();
    }

    private void RefreshEnergy()
    {
        var currency = Mode.GetEnergyCurrency();
        Fields.LevelEnergy.SetVisible(currency != null);
        Fields.LevelEnergyCost.SetVisible(currency != null);
        // Returning here leaves _isRefilling as it is, false at first, so a mode without energy
        // shows no countdown.
        if (currency == null)
            return;

        var icon = _guiService.LoadSpriteAsset(currency);
        Fields.LevelEnergyIcon.Set(icon);
        Fields.LevelEnergyCostIcon.Set(icon);
        Fields.LevelEnergyValue.Set($"{Mode.GetActualEnergy()}/{Mode.GetMaxEnergy()}");
        Fields.LevelEnergyCostValue.Set(Mode.GetEnergyPerRun(Mode.LevelDifficulty));
        _isRefilling = Mode.GetActualEnergy() < Mode.GetMaxEnergy();
    }

    private void TickEnergy(float dt)
    {
        if (_isRefilling)
            RefreshRefillCountdown();
        _labelSwitch -= dt;
        if (_labelSwitch <= 0)
            (_labelSwitch, _showsCountdown) = (LabelSeconds, !_showsCountdown);
        // At full energy this puts the amount back on display in the same tick, whatever the
        // switch chose.
        _showsCountdown &= _isRefilling;
        Fields.EnergyRefreshTime.SetVisible(_showsCountdown);
        Fields.LevelEnergyValue.SetVisible(!_showsCountdown);
    }

    private void RefreshRefillCountdown()
    {
        var interval = _energySystemService.GetEnergyRefillRate();
        var elapsed = _timeService.GetServerTime() - _energySystemService.GetEnergyResetTime(Mode.GetEnergyId());
        // The elapsed time can span several refills, so only the remainder counts. With an
        // interval of 300 and 620 seconds elapsed, 620 % 300 is 20, which leaves 280 and is shown
        // as 4 and 40. An exact multiple gives the full interval.
        var seconds = (int)(interval - elapsed.TotalSeconds % interval);
        // Ticks within the same second stop here, so the text and the energy are redrawn only when
        // the second changes.
        if (seconds == _lastRefillSec)
            return;

        _lastRefillSec = seconds;
        Fields.EnergyRefreshTime.Set(_localizationService.Format(LocalizationKeys.ENERGYREFILLDESC, seconds / 60, seconds % 60));

        // A refill raises no event.
        RefreshEnergy();
    }

    private void RefreshAutoRun()
    {
        var currency = Mode.GetAutoRunCurrency();
        Fields.OnAutoRun.SetVisible(currency != null);
        if (currency == null)
        {
            Fields.OnPlay.SetLocalPosition(0, 0, 0);
            return;
        }

        var (icon, cost) = (_guiService.LoadSpriteAsset(currency), Mode.GetAutoRunCurrencyPerRun());
        Fields.OnAutoRun.SetState(Mode.IsAuroRunUnlocked() ? ButtonState.Normal : ButtonState.Disabled);
        Fields.AutoRunIcon.Set(icon);
        Fields.AutoRunValue.Set($"x{cost}");
        Fields.AutoRunEnergy.SetVisible(true);
        Fields.AutoRunEnergyIcon.Set(icon);
        Fields.AutoRunEnergyValue.Set($"{Mode.GetActualAutoRunCurrency()}/{cost}");
    }

    private async Task OnAutoRun(object sender)
    {
        // The order matters: UseEnergy spends energy, so it comes after the checks that cost
        // nothing. When _hasUnusedEnergy is set, the && skips UseEnergy and the run is free.
        // Autorun's result then sets the flag anew: a failure keeps the paid energy for the next
        // try, a success clears it.
        if (!Mode.IsEnabledToPlay())
            await _guiService.PopupText(LocalizationKeys.ENDLESS_EVENTENDED);
        else if (!Mode.IsAuroRunUnlocked())
            await _guiService.PopupText(LocalizationKeys.AUTORUNPRECONDITION);
        else if (Mode.GetActualAutoRunCurrency() < Mode.GetAutoRunCurrencyPerRun())
            await _guiService.PopupText(LocalizationKeys.NOTENOUGHAUTORUNCURRENCY);
        else if (!_hasUnusedEnergy && await Mode.UseEnergy() != UseEnergyResult.Success)
            await _guiService.ShowOutOfEnergy(Mode);
        else
            _hasUnusedEnergy = !await _episodeService.Autorun(Mode, Mode.Runner);
    }
}
