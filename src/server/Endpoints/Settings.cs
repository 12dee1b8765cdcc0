/*
 * Checks one account setting per request and stores it on the player as text. Update finds the
 * type and the reference, and Read picks the check for that type and returns the text to store. A
 * failed check throws before Player.Set is reached, so the earlier value stays.
 */
using Talvo.Balance.Utils;
using Talvo.Server.Requests;

namespace Talvo.Server.Endpoints;

/// <summary>
/// Stores account settings as strings. Every value is validated, because the client fails at start-up on one that it cannot parse.
/// </summary>
internal static class Settings
{
    [Endpoint("account/update_settings")]
    public static JObject Update(PlayerRequest request)
    {
        var type = request.EnumValue<AccountSettingsType>(TYPE);
        // Only the skin variant is stored per character, under the skin's ID. Other types use
        // reference 0 and so have a single value per player.
        var agent = type == AccountSettingsType.SelectedCharacterVariant ? request.Row(REFERENCE, request.Balance.CharacterSkins).ID : 0;
        request.Player.Set(type, agent, Read(type, request));
        return new();
    }

    /// <summary>
    /// IDs are written from the balance row that was found, not copied from the request. A type
    /// without its own case is rejected, so a new setting needs a case here before clients can
    /// store it.
    /// </summary>
    private static string Read(AccountSettingsType type, PlayerRequest request) =>
        type switch
        {
            AccountSettingsType.SelectedLevel => $"{request.Row(VALUE, request.Balance.Levels).ID}",
            AccountSettingsType.SelectedCharacter => Owned(request.Row(VALUE, request.Balance.CharacterSkins).ID, request),
            AccountSettingsType.TutorialFlags => AddFlags(request),
            AccountSettingsType.Rated => OneOf(["True", "False"], request),
            AccountSettingsType.SelectedCharacterVariant => $"{request.Row(VALUE, request.Balance.CharacterSkinVariants).ID}",
            AccountSettingsType.SelectedNameTag => Owned(CurrencyOf(CurrencyKeys.PlayerNametag, request), request),
            AccountSettingsType.SelectedIcon => Owned(CurrencyOf(CurrencyKeys.PlayerIcon, request), request),
            AccountSettingsType.ControlType => OneOf(["0", "1", "2"], request),
            AccountSettingsType.FinishedAbilityTutorials => ReadSkills(request.Text(VALUE)),
            _ => throw Reject(),
        };

    /// <summary>Merges the flags, so that requests arriving out of order cannot reset a finished tutorial.</summary>
    private static string AddFlags(PlayerRequest request) =>
        long.TryParse(request.Text(VALUE), out var flags) ? $"{flags | (long)request.Player.CompletedTutorials}" : throw Reject();

    /// <summary>
    /// Parses the list and writes it again with each element converted to an unsigned number, so
    /// the client's own text is never stored.
    /// </summary>
    private static string ReadSkills(string text) =>
        new JArray(ClientJson.Parse(text, JsonParser.ParseArray).Select(skill => (JValue)(uint)skill)).ToJson();

    /// <summary>
    /// Name tags and icons share the currency table, so finding the row is not enough: the sub-kind
    /// encoded in the ID must match too.
    /// </summary>
    private static uint CurrencyOf(CurrencyKeys subKind, PlayerRequest request)
    {
        var id = request.Row(VALUE, request.Balance.Currencies).ID;
        return BalanceUtils.GetSubKind(id) == (int)subKind ? id : throw Reject();
    }

    /// <summary>
    /// An amount of zero counts as not owned.
    /// </summary>
    private static string Owned(uint id, PlayerRequest request) =>
        request.Player.AmountOf(id) > 0
            ? $"{id}"
            : throw new TalvoException($"The player has no {BalanceUtils.FormatId(id)}.", TalvoServerErrorCode.ItemNotFound);

    /// <summary>
    /// The comparison is exact and case-sensitive: "True" passes where "true" is rejected.
    /// </summary>
    private static string OneOf(string[] values, PlayerRequest request) =>
        values.Contains(request.Text(VALUE)) ? request.Text(VALUE) : throw Reject();

    /// <summary>
    /// Returns the exception instead of throwing it, so that callers can write a throw expression
    /// inside a switch arm or conditional.
    /// </summary>
    private static TalvoException Reject() => new("The setting cannot have this value.", TalvoServerErrorCode.ParameterError);
}
