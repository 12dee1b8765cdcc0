/*
 * Creates player accounts and signs players in. Both endpoints run in a Players transaction, so
 * finding or creating the player and saving the result belong together. Each ends in SignIn, which
 * drops old access tokens, issues a new one and saves the player. Login also updates the login
 * dates beforehand and adds the profile, balance and statistics to the response.
 */
using System.Security.Cryptography;
using Talvo.Server.Players;
using Talvo.Server.Requests;
using Talvo.Server.Rules;

namespace Talvo.Server.Endpoints;

/// <summary>Registration, which happens once, and login, which happens at every start.</summary>
internal static class Accounts
{
    private const int NormalState = 1;
    private static readonly TimeSpan TokenLifetime = TimeSpan.FromDays(30);

    [Endpoint("account/register")]
    public static JObject Register(Request request)
    {
        // The age is optional; without the field, the balance's default applies.
        var age = request.Values.ContainsKey(AGE) ? request.Number<byte>(AGE) : DefaultAge(request);
        return request.Game.Players.InTransaction(() =>
            SignIn(NewPlayer.Create(request.Game, Guid.NewGuid(), request.NameOrEmpty(NAME), age), request)
        );
    }

    /// <summary>An unknown GUID gets a new player; otherwise the client would retry forever after the database was lost.</summary>
    [Endpoint("account/login")]
    public static JObject Login(Request request)
    {
        // A missing GUID reads as empty text, which fails to parse, so it is rejected like a
        // malformed one and creates no player.
        if (!Guid.TryParse(request.TextOrEmpty(GUID), out var guid))
            throw new TalvoException("The player has no GUID.", TalvoServerErrorCode.ParameterError);
        return request.Game.Players.InTransaction(() =>
            Login(request.Game.Players.Find(guid) ?? NewPlayer.Create(request.Game, guid, "", DefaultAge(request)), request)
        );
    }

    /// <summary>
    /// The tuple evaluates its right side first, so DaysAway is measured from the previous login
    /// before LastLogin is overwritten. Only whole days count: 47 hours give 1.
    /// </summary>
    private static JObject Login(PlayerState player, Request request)
    {
        (player.DaysAway, player.LastLogin) = ((request.Now - player.LastLogin).Days, request.Now);
        // SignIn saves the player, so state changes belong before this call; the lines after it
        // only fill the response.
        var response = SignIn(player, request);
        response[ACCOUNT_STATE] = NormalState;
        response[NAME] = request.Game.NameOf(player);
        response[AGE] = player.Age;
        response[ACCOUNT_AGE_IN_DAYS] = (request.Now - player.Registered).Days;
        response[JOIN_DATE] = $"{player.Registered:s}Z";
        response[BALANCE_ID] = request.Game.Balance.Version;
        response[BALANCE_FILE_PATH] = request.Game.Balance.FilePath;
        response[RESTORED_FROM] = $"{player.RestoredFrom:s}";
        response[PLAYER_STATS] = Statistics.Describe(player.Statistics);
        return response;
    }

    /// <summary>The default for players who were not asked for their age.</summary>
    private static int DefaultAge(Request request) => (int)request.Balance.General[General.AgeStart].Value;

    private static JObject SignIn(PlayerState player, Request request)
    {
        // Tokens up to 30 days old stay, so a new sign-in does not end the player's other
        // sessions. The list copy keeps the removal from changing the collection being enumerated.
        foreach (var (old, _) in player.Tokens.Where(token => token.Value < request.Now - TokenLifetime).ToList())
            player.Tokens.Remove(old);
        var token = RandomNumberGenerator.GetHexString(32, lowercase: true);
        player.Tokens[token] = request.Now;
        // Tutorials may have been switched off since the last login.
        var ledger = new Ledger(player, request.Balance, request.Now, request.Game.Random);
        // The complement selects the tutorials that are not enabled. This must precede the save,
        // or the skipped state would not be stored with the new token.
        TutorialSupport.Skip(~request.Game.EnabledTutorials, player, ledger, request.Balance);
        request.Game.Players.Save(player);
        return new()
        {
            [GUID] = $"{player.Guid}",
            [USER_ID] = player.Uid,
            [USER_ACCESSTOKEN] = token,
        };
    }
}
