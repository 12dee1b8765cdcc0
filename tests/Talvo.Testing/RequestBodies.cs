/*
 * Builds the JSON bodies for the requests that tests send. Each factory method returns a new
 * object, so a test can change its own without affecting another, and With changes a single field
 * in place. SendScore extends the body of CompleteLevel, and UseEnergy names the same campaign and
 * level as CompleteLevel.
 */
using Korvat.Json;
using Talvo.Balance.Utils;
using Talvo.Definitions;

namespace Talvo.Testing;

/// <summary>Request bodies as the client sends them.</summary>
internal static class RequestBodies
{
    public static readonly uint Campaign = BalanceUtils.GetID(41, 3, 1, 1);
    public static readonly uint FirstLevel = BalanceUtils.GetID(14, 1, 3, 1);

    public static JObject UseEnergy() =>
        new()
        {
            ["ref"] = Campaign,
            ["levelID"] = FirstLevel,
            ["difficulty"] = 1,
        };

    /// <summary>A 90-second run that reaches all star targets.</summary>
    public static JObject CompleteLevel() =>
        new()
        {
            ["player_stats"] = new JObject
            {
                ["distance"] = 812.5f,
                ["score"] = 1500f,
                ["vehicleTime"] = 0,
                ["runLength"] = 90f,
                ["pigeon_times"] = new JObject(),
                ["leagueID"] = 0,
                ["characterID"] = (uint)CharacterSkinType.Rennik1,
            },
            ["episode"] = Campaign,
            ["level"] = FirstLevel,
            ["difficulty"] = 1,
            ["obj_score"] = 100000f,
            ["obj_score2"] = 100000f,
            ["s"] = 1500,
            ["d"] = 812,
            ["cc"] = 40,
            ["xpscore"] = 812,
            ["bid"] = 0,
            ["characterID"] = (uint)CharacterSkinType.Rennik1,
        };

    /// <summary>A run in the endless event.</summary>
    public static JObject SendScore(float score)
    {
        // Adds a top-level "score" to the full run; the one in "player_stats" stays at 1500.
        var run = CompleteLevel();
        run["score"] = score;
        return run;
    }

    public static JObject Buy(uint row, int price = 0, int amount = 1) =>
        new()
        {
            ["ref"] = row,
            ["pi"] = price,
            ["am"] = amount,
        };

    public static JObject Set(AccountSettingsType type, string value) =>
        new()
        {
            ["type"] = (int)type,
            ["ref"] = 0,
            ["value"] = value,
        };

    /// <summary>
    /// Sets one field of the body, or removes it if the value is null. Nested fields are named with a dot: "player_stats.distance".
    /// </summary>
    public static JObject With(this JObject request, string field, string? json)
    {
        // "player_stats.distance" gives the owner request["player_stats"] and the key "distance";
        // without a dot the owner is the request itself.
        var path = field.Split('.');
        var owner = path.Length == 1 ? request : request[path[0]].AsObject();
        // A C# null removes the field, while the text "null" is parsed as JSON like any other
        // value, so a string needs its own quotes.
        if (json == null)
            owner.Remove(path[^1]);
        else
            owner[path[^1]] = JsonParser.ParseValue(json);
        // The same object, so that calls can be chained.
        return request;
    }
}
