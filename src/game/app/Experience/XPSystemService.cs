using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Localization;
using Korvat.Logging;
using Stage;
using Talvo.Abilities;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Events;

namespace Talvo;

/// <summary>Player levels. Experience reaches a level, but the level and its reward only apply once they are claimed.</summary>
public class XPSystemService : IService
{
    private BalanceService _balanceService = null!;
    private XPSystemEvents _xpSystemEvents = null!;
    private IHttpService _httpService = null!;
    private bool _levelUpInProgress;

    public void Initialize()
    {
        _balanceService = ServiceLocator.Get<BalanceService>();
        _xpSystemEvents = EventLocator.Find<XPSystemEvents>();
        _httpService = ServiceLocator.Get<IHttpService>();
    }

    /// <summary>Claims the next level. Calls are ignored while a claim is in progress.</summary>
    public async Task LevelUp()
    {
        if (_levelUpInProgress)
            return;
        _levelUpInProgress = true;
        try
        {
            var response = await _httpService.Send(ServerEndpointGroups.ACCOUNT, ServerEndpoints.LEVEL_UP, new());
            if (!response.Success)
                await response.ShowFailure(LocalizationKeys.FAILEDGAINLEVEL);
            else if (response.GetJson()?.TryGetValue(ServerFields.XP_LEVEL, out var level) == true)
                _xpSystemEvents.LevelChanged.Raise(level.AsInt(1));
            else
                Log.Error("Levelup command doesn't send 'xpLevel'!!");
        }
        finally
        {
            _levelUpInProgress = false;
        }
    }

    /// <summary>Returns how much of a level the experience fills, from 0 to 1.</summary>
    public float GetProgressOnLevel(XPSystemData level, int xp)
    {
        var reached = _balanceService.GetXPSystemData(xp)!;
        if (level.Level != reached.Level)
            return level.Level < reached.Level ? 1 : 0;
        return _balanceService.XPSystem.GetNext(level) is { } next ? (float)(xp - level.XP) / (next.XP - level.XP) : 1;
    }

    /// <summary>Returns the run abilities granted by all levels up to and including this one.</summary>
    public AbilityList GetAbilitiesOnLevel(int level)
    {
        AbilityList abilities = new();
        foreach (var row in _balanceService.XPSystem.Rows.Values)
            if (row.Level <= level && row.Ability != 0 && row.AbilityValue > 0)
                abilities.Add(new(_balanceService.Abilities.Get(row.Ability), 0, row.AbilityValue, 0));
        return abilities;
    }

    /// <summary>Describes the ability that a level grants. The score multiplier is shown as the total of all levels so far.</summary>
    public string GetLevelAbilityText(XPSystemData level) =>
        _balanceService.Abilities[level.Ability] is { AbilityKind: not AbilityKind.General_AddEndlessScoreMultiplierPercent } ability
            ? new Ability(ability, 0, level.AbilityValue, 0).GetDescription(level.AbilityValue)
            : GetLevelScoreMultiplierText(level.Level);

    public string GetLevelScoreMultiplierText(int userLevel)
    {
        const AbilityKind Kind = AbilityKind.General_AddEndlessScoreMultiplierPercent;
        var texts = ServiceLocator.Get<LocalizationService>();
        var value = GetAbilitiesOnLevel(userLevel).GetAbilityValue(Kind, 0, 0).ToString("0.0#", Device.Culture);
        return texts.Format(LocalizationKeys.LABEL_VALUE, texts.GetLocalizationName((uint)Kind), $"{value}x");
    }
}
