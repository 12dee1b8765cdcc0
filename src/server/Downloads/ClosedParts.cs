using Talvo.Balance;

namespace Talvo.Server.Downloads;

/// <summary>Takes out of the balance what this server cannot answer yet, so that the game does not offer it.</summary>
internal static class ClosedParts
{
    private const uint LoginRewardLevel = 0x3D_01_01_03;
    private const int NeverReachedLevel = 99;

    public static void CloseIn(JObject balance)
    {
        Row(balance, TalvoBalanceKeys.GENERAL, (uint)General.EnabledTutorials)["intvalue"] = 0;
        Row(balance, TalvoBalanceKeys.DAILY_LOGIN_REWARD, LoginRewardLevel)["intvalue"] = NeverReachedLevel;
    }

    private static JValue Row(JObject balance, string table, uint id) =>
        balance[table][TalvoBalanceKeys.PROTOTYPES].AsArray().First(row => (uint)row[TalvoBalanceKeys.ID] == id);
}
