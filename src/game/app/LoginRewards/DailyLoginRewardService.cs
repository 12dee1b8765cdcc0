using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Security;
using Talvo.Balance;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Events;

namespace Talvo;

/// <summary>Requests the login reward once per server day. The server chooses the calendar day and grants its reward.</summary>
public class DailyLoginRewardService : IService
{
    private const uint MinLevelRow = 0x3D_01_01_03;

    /// <summary>The server day of the last successful request.</summary>
    private readonly SecuredPlayerPrefsDateTime _claimedDate = new(PlayerPrefKeys.CLAIM_DATE);
    private UserService _userService = null!;
    private IHttpService _httpService = null!;
    private TimeService _timeService = null!;
    private DailyLoginRewardEvents _dailyLoginRewardEvents = null!;
    private int _minLevel;

    /// <summary>False while the tutorials run.</summary>
    public bool Enabled { get; set; } = true;

    public void Initialize()
    {
        _userService = ServiceLocator.Get<UserService>();
        _httpService = ServiceLocator.Get<IHttpService>();
        _timeService = ServiceLocator.Get<TimeService>();
        _dailyLoginRewardEvents = EventLocator.Find<DailyLoginRewardEvents>();
        _minLevel = ServiceLocator.Get<BalanceService>().DailyLoginReward[MinLevelRow]?.IntValue ?? 0;
    }

    public async Task CheckDailyLoginReward()
    {
        var today = _timeService.GetServerTime().Date;
        if (Enabled && _claimedDate.Get != today && _userService.Me.UserLevel >= _minLevel)
            await GetLoginReward(today);
    }

    public async Task GetLoginReward(DateTime date)
    {
        var response = await _httpService.Send(ServerEndpointGroups.DAILY_LOGIN_REWARD, ServerEndpoints.GET_DAILY_LOGIN_REWARD, new());
        if (response.GetJson() is not { } json)
        {
            await response.ShowFailure(null);
            return;
        }
        _claimedDate.SetValue(date);
        var me = _userService.Me;
        me.DailyLoginRewardLastDay = json[ServerFields.DAY].AsInt(me.DailyLoginRewardLastDay);
        me.DailyLoginRewardLastClaimed = json[ServerFields.CLAIMED].AsDate() ?? me.DailyLoginRewardLastClaimed;
        // If the preferences were lost, the client requests a reward that was already granted. The response then contains no inventory changes.
        if (!json.ContainsKey(ServerFields.INVENTORY))
            return;
        await me.Refresh(json);
        _dailyLoginRewardEvents.RewardClaimable.Raise(me.DailyLoginRewardLastDay);
    }

    public static class PlayerPrefKeys
    {
        public static string CLAIM_DATE => EnvironmentPrefixGenerator.AddEnvironmentPrefix("dlr_claimeddate");
    }
}
