using Talvo.Server.Requests;

namespace Talvo.Server.Endpoints;

/// <summary>Grants one reward per day on which the player logs in. A missed day does not reset the sequence.</summary>
internal static class LoginRewards
{
    private const int Days = 2;

    [Endpoint("dlr/get")]
    public static JObject Get(PlayerRequest request)
    {
        var (player, today) = (request.Player, request.Now.Date);
        if (player.LoginRewardDate < today)
        {
            var rewards = request.Balance.DailyLoginReward.GetBySubKind(Days);
            var reward = rewards.Find(row => row.Day == player.LoginRewardDay + 1) ?? rewards.Find(row => row.Day == 1);
            (player.LoginRewardDay, player.LoginRewardDate) = (reward?.Day ?? 0, today);
            request.Ledger.Give(InventoryChangeType.DailyLoginReward, reward?.Ref ?? 0, reward?.IntValue ?? 0);
        }
        return new() { [DAY] = player.LoginRewardDay, [CLAIMED] = $"{today:s}" };
    }
}
